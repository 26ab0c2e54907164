import { DrawerActions } from '@react-navigation/native';
import { container, currentState, stateDrawn } from './container';
import { isBlocking, overlays } from './overlays';
import type { Showing } from './showings';
import { shownDrawer, shownStacks, stepsBack } from './shown';

interface BackHandler {
  showing: Showing;
  handle: () => boolean;
}

let handlers: BackHandler[] = [];

/** The last one added is asked first. */
export function addBackHandler(showing: Showing, handle: () => boolean): () => void {
  const handler = { showing, handle };
  handlers.push(handler);
  return () => {
    handlers = handlers.filter((other) => other !== handler);
  };
}

const isHandledBy = (showing: Showing): boolean =>
  handlers.filter((handler) => handler.showing === showing).some((_, i, own) => own.at(-1 - i)?.handle());

/**
 * What the phone's button, and the browser's, does: the uppermost overlay, the open drawer, the screen's
 * own handlers, and only then a step back. False when nothing is left to go back from.
 */
function goBack(): boolean {
  const top = currentState();
  if (!top) return false;

  for (const { showing, passTouches } of [...overlays.get()].reverse()) {
    if (isHandledBy(showing)) return true;
    // What lies beneath can't be touched, so it doesn't move either.
    if (!passTouches) return true;
  }

  const drawer = shownDrawer(top);
  if (drawer?.isOpen && top.routes.length === 1) {
    container.dispatch({ ...DrawerActions.closeDrawer(), target: drawer.key });
    return true;
  }

  const showing = shownStacks(top)[0]?.screens.at(-1);
  if (showing && (isHandledBy(showing) || showing.options.get().canGoBack === false)) return true;
  if (!container.canGoBack()) return false;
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
    const stops = [stateDrawn.listen(listener), overlays.listen(listener)];
    return () => {
      for (const stop of stops) stop();
    };
  },
};
