import { useIsFocused } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
  type NativeStackScreenProps,
} from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { ARRIVING, Arrival } from './Arrival';
import { useValue } from './emitter';
import { useEndedEntrances } from './endedEntrances';
import type { ScreenRoutes } from './layout';
import { isPrepared } from './prepared';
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

/** The same for the browser. */
const MOVES = { default: 'slide', none: 'none', fade: 'fade', slideFromBottom: 'rise' } as const;

const stackOptions = ({ animation, canGoBack }: ScreenOptions): NativeStackNavigationOptions => ({
  headerShown: false,
  animation: ANIMATIONS[animation ?? 'default'],
  gestureEnabled: canGoBack !== false,
});

/** The stack of screens that every root, tab and modal holds. */
export function ScreenStack() {
  return (
    <Stack.Navigator
      screenOptions={({ route }) => {
        const { options, isFirst } = findScreenInstance(route.params.at) ?? {};
        return { ...stackOptions(options?.get() ?? {}), ...(isFirst ? undefined : ARRIVING) };
      }}
    >
      <Stack.Screen name="screen" component={StackScreen} />
    </Stack.Navigator>
  );
}

type StackScreenProps = NativeStackScreenProps<ScreenRoutes, 'screen'>;

function StackScreen({ route, navigation }: StackScreenProps) {
  const { at } = route.params;
  const [showing] = useState(() => findScreenInstance(at));
  useEffect(() => () => removeScreenInstance(at), [at]);
  return showing && <StackedShowing showing={showing} navigation={navigation} />;
}

interface StackedShowingProps {
  showing: ScreenInstance;
  navigation: StackScreenProps['navigation'];
}

function StackedShowing({ showing, navigation }: StackedShowingProps) {
  const options = useValue(showing.options);
  useLayoutEffect(() => navigation.setOptions(stackOptions(options)), [navigation, options]);

  // A sheet swiped down takes its whole stack along, so the modal itself must refuse.
  const isShown = useIsFocused();
  const view = useEndedEntrances(isShown);
  const canGoBack = options.canGoBack !== false;
  useLayoutEffect(() => {
    if (isShown) navigation.getParent()?.setOptions({ gestureEnabled: canGoBack });
  }, [navigation, isShown, canGoBack]);

  // The stacks of all tabs exist from the start, or pushing onto an unvisited tab would be lost. Their
  // screens are made when they are first seen.
  const [wasShown, setWasShown] = useState(isShown || isPrepared(showing));
  if (isShown && !wasShown) setWasShown(true);

  const screen = (
    <ScreenFrame ref={view} showing={showing}>
      {wasShown && <ShownScreen showing={showing} isShown={isShown} />}
    </ScreenFrame>
  );
  return showing.isFirst ? screen : <Arrival move={MOVES[options.animation ?? 'default']}>{screen}</Arrival>;
}
