/*
 * Renders one stack of screens with React Navigation's native stack. A route carries only `at`,
 * with which `StackScreen` finds the screen's instance. `StackedScreen` then follows the options
 * of that instance, passes them on to the stack and draws the frame with the content inside.
 * Screens above the first one are wrapped in an entrance animation, and a screen that unmounts
 * removes its instance.
 */
import { useIsFocused } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useValue } from './emitter';
import { useFinishedEntrances } from './finishedEntrances';
import type { ScreenRoutes } from './layout';
import { isPrepared } from './prepared';
import { ENTRANCE_OPTIONS, ScreenEntrance } from './ScreenEntrance';
import { ScreenFrame } from './ScreenFrame';
import { ShownScreen } from './ShownScreen';
import { findScreenInstance, removeScreenInstance, type ScreenInstance } from './screenInstances';
import type { ScreenOptions } from './types';

const Stack = createNativeStackNavigator<ScreenRoutes>();

const ANIMATIONS = {
  default: 'default',
  none: 'none',
  fade: 'fade',
  slideFromBottom: 'slide_from_bottom',
} as const;

/** The transition in browsers for each `animation` option. */
const MOVES = { default: 'slide', none: 'none', fade: 'fade', slideFromBottom: 'rise' } as const;

const stackOptions = ({ animation, canGoBack }: ScreenOptions): NativeStackNavigationOptions => ({
  headerShown: false,
  animation: ANIMATIONS[animation ?? 'default'],
  gestureEnabled: canGoBack !== false,
});

export function ScreenStack() {
  return (
    <Stack.Navigator
      screenOptions={({ route }) => {
        // Without an instance, the default animation and swipe apply. The first screen has none
        // below it that must stay rendered, so it gets no entrance options.
        const { options, isFirst } = findScreenInstance(route.params.at) ?? {};
        return { ...stackOptions(options?.get() ?? {}), ...(isFirst ? undefined : ENTRANCE_OPTIONS) };
      }}
    >
      <Stack.Screen name="screen" component={StackScreen} />
    </Stack.Navigator>
  );
}

type StackScreenProps = NativeStackScreenProps<ScreenRoutes, 'screen'>;

function StackScreen({ route, navigation }: StackScreenProps) {
  const { at } = route.params;
  // Looked up once and kept in state, so later renders don't depend on the instance still being
  // registered.
  const [instance] = useState(() => findScreenInstance(at));
  useEffect(() => () => removeScreenInstance(at), [at]);
  return instance && <StackedScreen instance={instance} navigation={navigation} />;
}

interface StackedScreenProps {
  instance: ScreenInstance;
  navigation: StackScreenProps['navigation'];
}

function StackedScreen({ instance, navigation }: StackedScreenProps) {
  const options = useValue(instance.options);
  // `screenOptions` reads the options without subscribing to them, so later changes reach the
  // stack through this effect.
  useLayoutEffect(() => navigation.setOptions(stackOptions(options)), [navigation, options]);

  // If the user can't go back from this screen, disable the swipe on its modal: swiping down a sheet closes the whole
  // stack.
  const isShown = useIsFocused();
  const view = useFinishedEntrances(isShown);
  const canGoBack = options.canGoBack !== false;
  useLayoutEffect(() => {
    if (isShown) navigation.getParent()?.setOptions({ gestureEnabled: canGoBack });
  }, [navigation, isShown, canGoBack]);

  // All tabs have their stacks from the start, or pushing a screen onto an unvisited tab would fail. The screens
  // themselves are rendered when they are prepared or first shown.
  const [wasShown, setWasShown] = useState(isShown || isPrepared(instance));
  // Never set back to false, so a screen that gets covered keeps its content and state.
  if (isShown && !wasShown) setWasShown(true);

  const screen = (
    <ScreenFrame ref={view} instance={instance}>
      {wasShown && <ShownScreen instance={instance} isShown={isShown} />}
    </ScreenFrame>
  );
  return instance.isFirst ? (
    screen
  ) : (
    <ScreenEntrance move={MOVES[options.animation ?? 'default']}>{screen}</ScreenEntrance>
  );
}
