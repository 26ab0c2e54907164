import { useLayoutEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

/**
 * Browsers replay a screen's entrance animations when it is shown again, for example after going back. This skips to
 * their end. Endless animations keep running. Returns a ref for the screen's view.
 */
export function useFinishedEntrances(isShown: boolean) {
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
