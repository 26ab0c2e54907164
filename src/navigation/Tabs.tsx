import {
  BottomTabBar,
  type BottomTabBarProps,
  type BottomTabNavigationProp,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { Image, StyleSheet } from 'react-native';
import { isRepeatedTap } from '@/platform/repeatedTaps';
import { defaults } from './defaults';
import { createValue, useValue } from './emitter';
import { hiddenTab } from './hiddenTab';
import type { TabButton } from './layout';
import { selectTab } from './navigator';
import { InTabsContext } from './ScreenFrame';
import { ScreenStack } from './ScreenStack';
import { IsInSelectedTabContext } from './screenContext';
import { hidesTabs } from './screenInstances';
import { screensOf } from './shown';

const Tab = createBottomTabNavigator<ParamListBase>();

interface Props {
  id: string;
  tabs: TabButton[];
}

function isSelected({ key }: { key: string }, navigation: BottomTabNavigationProp<ParamListBase>): boolean {
  const { routes, index } = navigation.getState();
  return routes[index]?.key === key;
}

export function Tabs({ id, tabs }: Props) {
  const background = useValue(defaults)?.bottomTabs.background;
  return (
    <InTabsContext value={true}>
      <Tab.Navigator
        // On a tab's first screen, "back" must not switch to the first tab.
        backBehavior="none"
        tabBar={(bar) => <TabBar {...bar} />}
        screenOptions={({ route, navigation }) => ({
          headerShown: false,
          lazy: false,
          sceneStyle: isSelected(route, navigation) ? undefined : hiddenTab,
          tabBarShowLabel: false,
          tabBarStyle: [styles.bar, { backgroundColor: background }],
          tabBarIconStyle: styles.iconPlace,
        })}
        screenLayout={({ route, navigation, children }) => (
          <IsInSelectedTabContext value={isSelected(route, navigation)}>{children}</IsInSelectedTabContext>
        )}
      >
        {tabs.map((tab) => (
          <Tab.Screen
            key={tab.id}
            name={tab.id}
            component={ScreenStack}
            options={{
              title: tab.title,
              tabBarAccessibilityLabel: tab.title,
              tabBarButtonTestID: tab.testID,
              tabBarInactiveTintColor: tab.style?.color,
              tabBarActiveTintColor: tab.style?.selectedColor,
              tabBarLabelStyle: tab.style?.font,
              tabBarIcon: ({ focused }) => (
                <Image
                  source={focused ? tab.selectedIcon : tab.icon}
                  style={styles.icon}
                  resizeMode="contain"
                />
              ),
            }}
            listeners={({ navigation }) => ({
              tabPress: (event) => {
                const isMeant = !isRepeatedTap();
                // If the selected tab is pressed again, let React Navigation return to the tab's first screen.
                if (isMeant && navigation.isFocused()) return;
                event.preventDefault();
                if (isMeant) selectTab(id, tab.id);
              },
            })}
          />
        ))}
      </Tab.Navigator>
    </InTabsContext>
  );
}

const NO_OPTIONS = createValue({});

function TabBar(bar: BottomTabBarProps) {
  const top = screensOf(bar.state.routes[bar.state.index]?.state).at(-1);
  const options = useValue(top?.options ?? NO_OPTIONS);
  return top && hidesTabs(top, options) ? null : <BottomTabBar {...bar} />;
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 0, elevation: 0 },
  icon: { width: 26, height: 26 },
  iconPlace: { width: 26, height: 26, marginTop: 6 },
});
