import type { NavigationState, NavigatorScreenParams, PartialState } from '@react-navigation/native';
import { addScreenInstance, createId } from './screenInstances';
import type { DrawerLayout, ModalLayout, ScreenLayout, StackLayout, TabLayout } from './types';

/*
 * Turns layouts into React Navigation's routes and params. These must be serializable, but a screen's props may contain
 * functions, so a route only holds the key of its screen instance (`at`).
 *
 *   top stack:  nothing | stack | drawer, then modals
 *   stack, modal and each tab:  a stack of screens
 *   drawer:  the tabs
 */
export type ScreenRoutes = { screen: { at: string } };
type StackParams = { id?: string } & NavigatorScreenParams<ScreenRoutes>;
export type ModalParams = Pick<ModalLayout, 'presentation' | 'animation'> & StackParams;
export type TabButton = Omit<TabLayout, 'screens'>;
type DrawerParams = {
  id: string;
  left: string;
  tabsId: string;
  /** Key in `tabButtons`. */
  buttonsAt: string;
} & NavigatorScreenParams<{ center: undefined }>;
export type TopRoutes = {
  nothing: undefined;
  stack: StackParams;
  drawer: DrawerParams;
  modal: ModalParams;
};

type Partly = PartialState<NavigationState>;

export const screenParams = (screen: ScreenLayout, isFirst = false): ScreenRoutes['screen'] => ({
  at: addScreenInstance(screen, isFirst).key,
});

const screensState = (screens: ScreenLayout[]): Partly => ({
  routes: screens.map((screen, place) => ({ name: 'screen', params: screenParams(screen, place === 0) })),
});

export const stackParams = ({ id, screens }: StackLayout): StackParams => ({
  id,
  state: screensState(screens),
});

export const modalParams = ({ presentation, animation, ...stack }: ModalLayout): ModalParams => ({
  presentation,
  animation,
  ...stackParams(stack),
});

/** Tab buttons by `buttonsAt`. They can't be in the route's params: in browsers, icons aren't serializable. */
export const tabButtons = new Map<string, TabButton[]>();

export function drawerParams({ id, left, center }: DrawerLayout): DrawerParams {
  const buttonsAt = createId();
  tabButtons.set(
    buttonsAt,
    center.tabs.map(({ screens, ...button }) => button),
  );
  const tabRoutes = center.tabs.map((tab) => ({ name: tab.id, state: screensState(tab.screens) }));
  return {
    id,
    left: addScreenInstance(left, true).key,
    tabsId: center.id,
    buttonsAt,
    state: { routes: [{ name: 'center', state: { index: 0, routes: tabRoutes } }] },
  };
}
