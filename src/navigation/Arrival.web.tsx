import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ArrivalProps } from './Arrival';
import { useValue } from './emitter';
import { depth } from './events';
import { useEntered } from './focus';

const MOVES = {
  slide: { transform: ['translateX(100%)', 'none'] },
  rise: { transform: ['translateY(100%)', 'none'] },
  fade: { opacity: [0, 1] },
  none: undefined,
};

const TIMING = { duration: 200, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' };

/** The browser's stacks exchange their screens at once, so a new one is moved into its place here. */
export function Arrival({ move, isSeeThrough = false, children }: ArrivalProps) {
  const view = useEntered(true);

  // Once, whatever the screen's options say later.
  useLayoutEffect(() => {
    const ground: unknown = view.current;
    if (!(ground instanceof Element)) return;
    const below = screensBelow(ground);
    // Those further down are covered already.
    const [next] = below;
    if (next) next.inert = true;
    let hidden: HTMLElement[] = [];
    // They are no longer drawn but keep their size: a list without one would draw all its rows, read what they show
    // and lose its place.
    const hideBeneath = () => {
      if (isSeeThrough) return;
      hidden = below.filter(({ style }) => style.contentVisibility !== 'hidden');
      for (const { style } of hidden) style.contentVisibility = 'hidden';
    };
    const way = MOVES[move];
    const arrival = way && ground.animate(way, TIMING);
    if (arrival) arrival.onfinish = hideBeneath;
    else hideBeneath();
    return () => {
      arrival?.cancel();
      for (const { style } of hidden) style.contentVisibility = '';
      if (next) next.inert = false;
    };
  }, []);

  return (
    <View ref={view} style={styles.ground}>
      {children}
    </View>
  );
}

/** Those of the same stack, the nearest first. */
function screensBelow(ground: Element): HTMLElement[] {
  // The stack has put views of its own around the ground. The outermost of them follows the next screen.
  let screen: Element | null = ground;
  while (screen && !screen.previousElementSibling) screen = screen.parentElement;
  const below: HTMLElement[] = [];
  let next = screen?.previousElementSibling;
  while (next instanceof HTMLElement) {
    below.push(next);
    next = next.previousElementSibling;
  }
  return below;
}

/** With any other the stack would take what lies beneath out of the page's layout. */
export const ARRIVING: NativeStackNavigationOptions = { presentation: 'transparentModal' };

/** Takes the touches while screens change: the second tap of a double tap would hit what has just appeared. */
export function TouchPause() {
  const now = useValue(depth);
  const [settled, setSettled] = useState(now);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(now), TIMING.duration);
    return () => clearTimeout(timer);
  }, [now]);
  return now !== settled && <View style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({ ground: { flex: 1 } });
