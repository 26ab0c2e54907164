/*
 * Builds the screen that holds the side menu and the tabs. The route's params carry only ids: the
 * tab buttons and the menu's screen instance are looked up by them on the first render, kept in
 * state, and removed from their stores afterwards. The drawer's status decides which half is
 * covered, so that screen readers and the keyboard reach either the menu or the tabs.
 */
import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ReactNode, useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Coverable } from './Coverable';
import { DrawerSwipe } from './DrawerSwipe';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { depth } from './events';
import { useFocusOnOpen } from './focus';
import { type TopRoutes, tabButtons } from './layout';
import { ShownScreen } from './ShownScreen';
import { findScreenInstance, removeScreenInstance } from './screenInstances';
import { Tabs } from './Tabs';

const Drawer = createDrawerNavigator<{ center: undefined }>();

export function DrawerRoot({ route }: NativeStackScreenProps<TopRoutes, 'drawer'>) {
  const { left, tabsId, buttonsAt } = route.params;
  // Read once: later changes to `tabButtons` have no effect here, and a missing entry gives no
  // tabs.
  const [tabs] = useState(() => tabButtons.get(buttonsAt) ?? []);
  useEffect(() => () => void tabButtons.delete(buttonsAt), [buttonsAt]);
  const look = useValue(defaults);
  // `beside` is the width left free next to the open menu: in a window of 390 with 50 beside, the
  // menu is 340 wide. While there is no look yet, it takes the whole window.
  const width = useWindowDimensions().width - (look?.drawer.beside ?? 0);
  // On pushed screens, a swipe from the edge doesn't open the menu: on iPhones, it goes back.
  const isAtStart = useValue(depth) === 0;
  return (
    <DrawerSwipe isEnabled={isAtStart}>
      <Drawer.Navigator
        drawerContent={() => <SideMenu at={left} />}
        screenOptions={{
          headerShown: false,
          drawerType: 'front',
          drawerStyle: [styles.drawer, { width, backgroundColor: look?.background }],
          swipeEnabled: isAtStart ? undefined : false,
        }}
      >
        <Drawer.Screen name="center">
          {() => (
            <BesideMenu>
              <Tabs id={tabsId} tabs={tabs} />
            </BesideMenu>
          )}
        </Drawer.Screen>
      </Drawer.Navigator>
    </DrawerSwipe>
  );
}

/**
 * A component of its own because `useDrawerStatus` works only inside the navigator, which
 * `DrawerRoot` itself renders.
 */
const BesideMenu = ({ children }: { children: ReactNode }) => (
  <Coverable isCovered={useDrawerStatus() === 'open'} style={styles.whole}>
    {children}
  </Coverable>
);

function SideMenu({ at }: { at: string }) {
  const [instance] = useState(() => findScreenInstance(at));
  useEffect(() => () => removeScreenInstance(at), [at]);
  const isOpen = useDrawerStatus() === 'open';
  const view = useFocusOnOpen(isOpen);
  // Render the closed menu after the tabs, which the user sees first.
  const drawn = useDeferredValue(instance, undefined);
  return (
    <Coverable ref={view} isCovered={!isOpen} style={styles.whole}>
      {drawn && <ShownScreen instance={drawn} isShown={isOpen} />}
    </Coverable>
  );
}

const styles = StyleSheet.create({
  drawer: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  whole: { flex: 1 },
});
