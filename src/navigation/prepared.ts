import { CommonActions, type StackNavigationState } from '@react-navigation/native';
import { currentState, dispatch, enqueueCommand } from './container';
import { drawerParams, type TopRoutes } from './layout';
import { loadAhead } from './registry';
import type { ScreenInstance } from './screenInstances';
import { screensOf } from './shown';
import type { DrawerLayout } from './types';

/** The root that `prepareRoot` has rendered in advance, and the screen that will be visible first. */
let last: { drawer: DrawerLayout; seen?: ScreenInstance } | undefined;

/** The route of the root that was rendered in advance. React Navigation drops it as soon as another root is set. */
const preparedRoute = () =>
  (currentState() as StackNavigationState<TopRoutes> | undefined)?.preloadedRoutes[0];

/**
 * Renders the next root in advance. That root stays hidden, and its effects don't run, until `setRoot` gets the same
 * layout object. `readData` loads data that the root needs.
 */
export async function prepareRoot(drawer: DrawerLayout, readData: () => Promise<void>): Promise<void> {
  const present = currentState()?.key;
  await readData();
  await enqueueCommand(async () => {
    const seen = drawer.center.tabs[0]?.screens.at(-1);
    await Promise.all([seen, drawer.left].map((screen) => screen && loadAhead(screen.name)));
    // While the data and the screens' code were loading, this root or another one may have been set.
    if (currentState()?.key !== present || preparedRoute()) return;
    const params = drawerParams(drawer);
    const tabs = params.state?.routes[0]?.state;
    last = { drawer, seen: screensOf(tabs?.routes[0]?.state).at(-1) };
    await dispatch({ ...CommonActions.preload('drawer', params), target: present });
  });
}

export function preparedRouteFor(drawer: DrawerLayout) {
  const route = last?.drawer === drawer ? preparedRoute() : undefined;
  return route && { key: route.key, name: route.name, params: route.params };
}

/** Whether to render this screen before it is shown. */
export const isPrepared = (instance: ScreenInstance): boolean => last?.seen === instance;
