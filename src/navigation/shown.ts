/* This file finds the app's own stacks, tabs and screens in React Navigation's state. */

import type {
  DrawerNavigationState,
  NavigationState,
  ParamListBase,
  PartialState,
} from '@react-navigation/native';
import { findScreenInstance, type ScreenInstance } from './screenInstances';

type SomeState = NavigationState | PartialState<NavigationState>;
type SomeRoute = SomeState['routes'][number];

/** The stack of screens of a root, tab or modal. */
export interface ShownStack {
  /**
   * Key of the navigator's state, which commands use as the `target` of their actions.
   */
  key: string;
  id: string;
  screens: ScreenInstance[];
  /** 0 for the root, 1 for the first modal, and so on. */
  layer: number;
}

export interface ShownTabs {
  key: string;
  id?: string;
  names: string[];
  selected: string;
}

/**
 * Params are untyped here, so anything but a string counts as absent.
 */
const textParam = (route: SomeRoute, name: string): string | undefined => {
  const value: unknown = route.params && Reflect.get(route.params, name);
  return typeof value === 'string' ? value : undefined;
};

/**
 * A partial state may lack an index; then the last route counts as focused, and an empty list
 * gives undefined.
 */
const focusedRoute = (state: SomeState): SomeRoute | undefined =>
  state.routes[state.index ?? state.routes.length - 1];

/**
 * Keeps the order of the routes, bottom to top. A route whose `at` matches no registered instance
 * is dropped, so the result can be shorter than `routes`.
 */
export const screensOf = (state: SomeState | undefined): ScreenInstance[] =>
  (state?.routes ?? [])
    .map((route) => findScreenInstance(textParam(route, 'at') ?? ''))
    .filter((instance) => instance !== undefined);

/** All stacks, topmost first, so that a search by id finds the topmost one. */
export function shownStacks(top: NavigationState): ShownStack[] {
  const found: ShownStack[] = [];
  const visit = (route: SomeRoute, layer: number) => {
    const state = route.state;
    // Without a key, no action could target this navigator, so its whole branch is skipped.
    if (!state?.key) return;
    if (state.type === 'stack') {
      const id = textParam(route, 'id') ?? route.name;
      found.push({ key: state.key, id, screens: screensOf(state), layer });
      return;
    }
    // The focused branch goes first: with tabs A, B and C and B selected, the order is B, A, C.
    const focused = focusedRoute(state);
    if (focused) visit(focused, layer);
    for (const other of state.routes) if (other !== focused) visit(other, layer);
  };
  // Pairs are reversed after numbering, so a root with two modals is visited as layers 2, 1, 0.
  for (const [layer, route] of [...top.routes.entries()].reverse()) visit(route, layer);
  return found;
}

/**
 * Looks only at the root route, so an open modal doesn't hide the drawer from callers.
 */
function shownDrawerState(top: NavigationState): SomeState | undefined {
  const state = top.routes[0]?.state;
  return state?.type === 'drawer' ? state : undefined;
}

export function shownDrawer(top: NavigationState): { key: string; isOpen: boolean } | undefined {
  const state = shownDrawerState(top);
  if (!state?.key) return undefined;
  // The drawer router adds a `drawer` entry to its history while the drawer isn't in its default
  // state, which is closed unless configured otherwise.
  const { history } = state as DrawerNavigationState<ParamListBase>;
  return { key: state.key, isOpen: history.some((entry) => entry.type === 'drawer') };
}

export function shownTabs(top: NavigationState): ShownTabs | undefined {
  const state = shownDrawerState(top)?.routes[0]?.state;
  const selected = state && focusedRoute(state)?.name;
  if (!state?.key || !selected) return undefined;
  const id = top.routes[0] && textParam(top.routes[0], 'tabsId');
  return { key: state.key, id, names: state.routes.map((route) => route.name), selected };
}

/**
 * Starts with the number of modals and adds, for each layer, the screens above the first in its
 * foremost stack. A selected tab with 3 screens under a modal with 1 gives 1 + 2 + 0 = 3.
 */
export function stepsBack(top: NavigationState): number {
  const stacks = shownStacks(top);
  return top.routes.reduce((steps, _, layer) => {
    const inUse = stacks.find((stack) => stack.layer === layer);
    return steps + Math.max(0, (inUse?.screens.length ?? 0) - 1);
  }, top.routes.length - 1);
}
