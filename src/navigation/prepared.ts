import { CommonActions, type StackNavigationState } from '@react-navigation/native';
import { currentState, dispatch, enqueueCommand } from './container';
import { drawerParams, type TopRoutes } from './layout';
import { loadAhead } from './registry';
import type { ScreenInstance } from './screenInstances';
import { screensOf } from './shown';
import type { DrawerLayout } from './types';

/** The last root that was prepared, and the screen of it that will be seen first. */
let last: { drawer: DrawerLayout; seen?: ScreenInstance } | undefined;

/** It goes with any other root that is set. */
const preparedRoute = () =>
  (currentState() as StackNavigationState<TopRoutes> | undefined)?.preloadedRoutes[0];

/**
 * Builds the next root while the present one leaves JavaScript idle. It stays out of sight, and its effects
 * wait, until `setRoot` is given the very same layout. `readData` asks for what it will show.
 */
export async function prepareRoot(drawer: DrawerLayout, readData: () => Promise<void>): Promise<void> {
  const present = currentState()?.key;
  await readData();
  await enqueueCommand(async () => {
    const seen = drawer.center.tabs[0]?.screens.at(-1);
    await Promise.all([seen, drawer.left].map((screen) => screen && loadAhead(screen.name)));
    // Another root may have come meanwhile, perhaps this one.
    if (currentState()?.key !== present || preparedRoute()) return;
    const params = drawerParams(drawer);
    const tabs = params.state?.routes[0]?.state;
    last = { drawer, seen: screensOf(tabs?.routes[0]?.state).at(-1) };
    await dispatch({ ...CommonActions.preload('drawer', params), target: present });
  });
}

/** The route of this root, if it has been prepared. */
export function preparedFor(drawer: DrawerLayout) {
  const route = last?.drawer === drawer ? preparedRoute() : undefined;
  return route && { key: route.key, name: route.name, params: route.params };
}

/** Whether this screen is to be drawn before it is shown. */
export const isPrepared = (showing: ScreenInstance): boolean => last?.seen === showing;
