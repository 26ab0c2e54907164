import { DrawerActions } from '@react-navigation/native';
import { container, currentState, stateRendered } from './container';
import { backHandlers } from './handlers';
import { isBlocking, overlays } from './overlays';
import { shownDrawer, shownStacks, stepsBack } from './shown';

/**
 * What the phone's button, and the browser's, does: the uppermost overlay, the open drawer, the screen's
 * own handlers, and only then a step back. False when nothing is left to go back from.
 */
function goBack(): boolean {
  const top = currentState();
  if (!top) return false;

  for (const { showing, passTouches } of [...overlays.get()].reverse()) {
    if (backHandlers.isHandledBy(showing)) return true;
    // What lies beneath can't be touched, so it doesn't move either.
    if (!passTouches) return true;
  }

  const drawer = shownDrawer(top);
  if (drawer?.isOpen && top.routes.length === 1) {
    container.dispatch({ ...DrawerActions.closeDrawer(), target: drawer.key });
    return true;
  }

  const showing = shownStacks(top)[0]?.screens.at(-1);
  if (showing && (backHandlers.isHandledBy(showing) || showing.options.get().canGoBack === false))
    return true;
  // The first screen of every tab stays, so that nobody leaves the app by accident.
  if (!container.canGoBack()) return drawer !== undefined;
  container.goBack();
  return true;
}

/** What the system's "back" button needs to know of the app. */
export interface WayBack {
  /** Says whether there was anything to do. */
  goBack: () => boolean;
  /** How often `goBack` finds something to do. */
  countSteps: () => number;
  listenToSteps: (listener: () => void) => () => void;
}

export const wayBack: WayBack = {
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
