import { useNavigation } from '@react-navigation/native';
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
  const navigation = useNavigation();

  // Once, whatever the screen's options say later.
  useLayoutEffect(() => {
    const hideBeneath = () => {
      if (!isSeeThrough) navigation.setOptions({ presentation: 'card' });
    };
    const ground: unknown = view.current;
    const way = MOVES[move];
    if (!way || !(ground instanceof Element)) return hideBeneath();
    const arrival = ground.animate(way, TIMING);
    arrival.onfinish = hideBeneath;
    return () => arrival.cancel();
  }, []);

  return (
    <View ref={view} style={styles.ground}>
      {children}
    </View>
  );
}

/** Until then what lies beneath is drawn as well. */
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
