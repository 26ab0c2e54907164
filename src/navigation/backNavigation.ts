import { DrawerActions } from '@react-navigation/native';
import { container, currentState, stateRendered } from './container';
import { backHandlers } from './handlers';
import { isBlocking, overlays } from './overlays';
import { shownDrawer, shownStacks, stepsBack } from './shown';

/**
 * Handles a press of the phone's or the browser's back button, in this order: overlays, the open drawer, the screen's
 * own handlers, and finally one step back. Returns false if Android should close the app instead.
 */
function goBack(): boolean {
  const top = currentState();
  if (!top) return false;

  for (const { instance, passTouches } of [...overlays.get()].reverse()) {
    if (backHandlers.isHandledBy(instance)) return true;
    // A blocking overlay without a handler stays open, and nothing below it may change, so ignore the press.
    if (!passTouches) return true;
  }

  const drawer = shownDrawer(top);
  if (drawer?.isOpen && top.routes.length === 1) {
    container.dispatch({ ...DrawerActions.closeDrawer(), target: drawer.key });
    return true;
  }

  const instance = shownStacks(top)[0]?.screens.at(-1);
  if (instance && (backHandlers.isHandledBy(instance) || instance.options.get().canGoBack === false))
    return true;
  // If there is a drawer, this is a tab's first screen. Ignore the press, or users could leave the app by accident.
  if (!container.canGoBack()) return drawer !== undefined;
  container.goBack();
  return true;
}

export interface BackNavigation {
  /** Returns false if Android should close the app. */
  goBack: () => boolean;
  /**
   * Number of modals, blocking overlays and pushed screens, without those in other tabs, plus one if the side menu is
   * open.
   */
  countSteps: () => number;
  /** Calls the listener when `countSteps` may have changed. Returns a function that removes the listener. */
  listenToSteps: (listener: () => void) => () => void;
}

export const backNavigation: BackNavigation = {
  goBack,
  countSteps: () => {
    const top = currentState();
    if (!top) return 0;
    const blocking = overlays.get().filter(isBlocking).length;
    return stepsBack(top) + (shownDrawer(top)?.isOpen ? 1 : 0) + blocking;
  },
  listenToSteps: (listener) => {
    const stops = [stateRendered.listen(listener), overlays.listen(listener)];
    return () => {
      for (const stop of stops) stop();
    };
  },
};
