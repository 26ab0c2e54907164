import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { DrawerRoot } from './DrawerRoot';
import { HiddenUntilOpened } from './HiddenUntilOpened';
import type { ModalParams, TopRoutes } from './layout';
import { ModalBackground } from './ModalBackground';
import { ENTRANCE_OPTIONS } from './ScreenEntrance';
import { ScreenStack } from './ScreenStack';

const Stack = createNativeStackNavigator<TopRoutes>();

const PRESENTATIONS = {
  fullScreen: 'fullScreenModal',
  overFullScreen: 'transparentModal',
  sheet: 'modal',
} as const;

const modalOptions = ({ presentation = 'sheet', animation }: ModalParams): NativeStackNavigationOptions => ({
  presentation: PRESENTATIONS[presentation],
  // Android's default transition for modals looks like a pushed screen.
  animation: animation === 'fade' || animation === 'none' ? animation : 'slide_from_bottom',
  ...ENTRANCE_OPTIONS,
});

/**
 * Only this stack may present modals: if two stacks dismiss modals at the same time, iPhones may show a black window.
 */
export function TopStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <Stack.Screen name="nothing">{() => null}</Stack.Screen>
      <Stack.Screen name="stack" component={ScreenStack} />
      <Stack.Screen
        name="drawer"
        component={DrawerRoot}
        layout={({ children }) => <HiddenUntilOpened>{children}</HiddenUntilOpened>}
      />
      <Stack.Screen name="modal" options={({ route }) => modalOptions(route.params)}>
        {({ route }) => (
          <ModalBackground {...route.params}>
            <ScreenStack />
          </ModalBackground>
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
