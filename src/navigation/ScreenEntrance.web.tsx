import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useValue } from './emitter';
import { depth } from './events';
import { useFocusOnOpen } from './focus';
import type { ScreenEntranceProps } from './ScreenEntrance';

const MOVES = {
  slide: { transform: ['translateX(100%)', 'none'] },
  rise: { transform: ['translateY(100%)', 'none'] },
  fade: { opacity: [0, 1] },
  none: undefined,
};

const TIMING = { duration: 200, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' };

/** Animates a new screen or modal. In browsers, React Navigation swaps screens without a transition. */
export function ScreenEntrance({ move, isSeeThrough = false, children }: ScreenEntranceProps) {
  const view = useFocusOnOpen(true);

  // Animate only when the screen opens, not when its options change later.
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof Element)) return;
    const below = screensBelow(element);
    // Block touches on the nearest screen below. The ones further down are already blocked.
    const [next] = below;
    if (next) next.inert = true;
    let hidden: HTMLElement[] = [];
    // Stop rendering covered screens, but preserve their layout: without a height, a list would render all its rows,
    // load their data and lose its scroll position.
    const hideBeneath = () => {
      if (isSeeThrough) return;
      hidden = below.filter(({ style }) => style.contentVisibility !== 'hidden');
      for (const { style } of hidden) style.contentVisibility = 'hidden';
    };
    const way = MOVES[move];
    const arrival = way && element.animate(way, TIMING);
    if (arrival) arrival.onfinish = hideBeneath;
    else hideBeneath();
    return () => {
      arrival?.cancel();
      for (const { style } of hidden) style.contentVisibility = '';
      if (next) next.inert = false;
    };
  }, []);

  return (
    <View ref={view} style={styles.whole}>
      {children}
    </View>
  );
}

/** The covered screens of the same stack, nearest first. */
function screensBelow(element: Element): HTMLElement[] {
  // React Navigation wraps each screen in views of its own. Find the outermost one: only those are siblings.
  let screen: Element | null = element;
  while (screen && !screen.previousElementSibling) screen = screen.parentElement;
  const below: HTMLElement[] = [];
  let next = screen?.previousElementSibling;
  while (next instanceof HTMLElement) {
    below.push(next);
    next = next.previousElementSibling;
  }
  return below;
}

/** By default, React Navigation would remove the covered screens from the page's layout. */
export const ENTRANCE_OPTIONS: NativeStackNavigationOptions = { presentation: 'transparentModal' };

/** Blocks touches during a transition, or the second tap of a double tap would hit the new screen. */
export function TransitionTouchBlocker() {
  const now = useValue(depth);
  const [settled, setSettled] = useState(now);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(now), TIMING.duration);
    return () => clearTimeout(timer);
  }, [now]);
  return now !== settled && <View style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
