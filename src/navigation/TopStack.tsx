import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { ARRIVING } from './Arrival';
import { DrawerRoot } from './DrawerRoot';
import type { ModalParams, TopRoutes } from './layout';
import { ModalBackground } from './ModalBackground';
import { OnceShown } from './OnceShown';
import { ScreenStack } from './ScreenStack';

const Stack = createNativeStackNavigator<TopRoutes>();

const PRESENTATIONS = {
  fullScreen: 'fullScreenModal',
  overFullScreen: 'transparentModal',
  sheet: 'modal',
} as const;

const modalOptions = ({ presentation = 'sheet', animation }: ModalParams): NativeStackNavigationOptions => ({
  presentation: PRESENTATIONS[presentation],
  // Android's own way for a modal is that of a pushed screen.
  animation: animation === 'fade' || animation === 'none' ? animation : 'slide_from_bottom',
  ...ARRIVING,
});

/**
 * The root at the bottom and the modals above it. Only this stack presents modals: on iPhones two stacks
 * that dismiss one chain of them leave a black window.
 */
export function TopStack() {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <Stack.Screen name="nothing">{() => null}</Stack.Screen>
      <Stack.Screen name="stack" component={ScreenStack} />
      <Stack.Screen
        name="drawer"
        component={DrawerRoot}
        layout={({ children }) => <OnceShown>{children}</OnceShown>}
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
