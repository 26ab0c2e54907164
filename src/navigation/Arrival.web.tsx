import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ArrivalProps } from './Arrival';
import { depth } from './events';
import { useValue } from './signal';

const MOVES = {
  slide: { transform: ['translateX(100%)', 'none'] },
  rise: { transform: ['translateY(100%)', 'none'] },
  fade: { opacity: [0, 1] },
  none: undefined,
};

const TIMING = { duration: 200, easing: 'cubic-bezier(0.2, 0.7, 0.2, 1)' };

/** The browser's stacks exchange their screens at once, so a new one is moved into its place here. */
export function Arrival({ move, isSeeThrough = false, children }: ArrivalProps) {
  const view = useRef<View>(null);

  // Once, whatever the screen's options say later.
  useLayoutEffect(() => {
    const ground: unknown = view.current;
    if (!(ground instanceof Element)) return;
    let showBeneath = () => {};
    const hideBeneath = () => {
      if (!isSeeThrough) showBeneath = hideScreensBelow(ground);
    };
    const way = MOVES[move];
    const arrival = way && ground.animate(way, TIMING);
    if (arrival) arrival.onfinish = hideBeneath;
    else hideBeneath();
    return () => {
      arrival?.cancel();
      showBeneath();
    };
  }, []);

  return (
    <View ref={view} style={styles.ground}>
      {children}
    </View>
  );
}

/**
 * They are no longer drawn but keep their size: a list without one would draw all its rows, read what they show
 * and lose its place. Gives what undoes it.
 */
function hideScreensBelow(ground: Element) {
  const hidden: HTMLElement[] = [];
  let screen = ground.closest('[aria-hidden]')?.previousElementSibling;
  for (; screen instanceof HTMLElement; screen = screen.previousElementSibling) {
    if (screen.style.contentVisibility === 'hidden') continue;
    screen.style.contentVisibility = 'hidden';
    hidden.push(screen);
  }
  return () => {
    for (const { style } of hidden) style.contentVisibility = '';
  };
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
