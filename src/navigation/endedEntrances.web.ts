import { useLayoutEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

/**
 * The browser plays the animations of a covered screen anew when that comes back into sight: it would build
 * itself up after every step back. Those that have an end are therefore taken there. For the screen's view.
 */
export function useEndedEntrances(isShown: boolean) {
  const view = useRef<ViewInstance>(null);
  const wasShown = useRef(false);

  useLayoutEffect(() => {
    if (!isShown) return;
    const screen: unknown = view.current;
    if (wasShown.current && screen instanceof Element) {
      for (const animation of screen.getAnimations({ subtree: true })) {
        if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) animation.finish();
      }
    }
    wasShown.current = true;
  }, [isShown]);

  return view;
}
