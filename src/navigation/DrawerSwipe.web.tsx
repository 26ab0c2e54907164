import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { currentState } from './container';
import type { DrawerSwipeProps } from './DrawerSwipe';
import { setDrawerOpen } from './navigator';
import { shownDrawer } from './shown';

/** As on phones: how near the edge the finger has to start. */
const EDGE = 32;

/** Beyond this a touch is no tap any more. */
const PULL = 10;

/** The browser's side menu knows no fingers: a swipe from the edge opens it, one to the left closes it. */
export function DrawerSwipe({ isEnabled, children }: DrawerSwipeProps) {
  const start = useRef<{ x: number; y: number }>(null);

  const begin = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    const [finger, ...others] = touches;
    start.current = isEnabled && finger && others.length === 0 ? { x: finger.pageX, y: finger.pageY } : null;
  };
  const follow = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    const from = start.current;
    const [finger] = touches;
    if (!from || !finger) return;
    const [right, down] = [finger.pageX - from.x, finger.pageY - from.y];
    if (Math.hypot(right, down) < PULL) return;
    // The first movement tells what the finger is about; the rest of it changes nothing.
    start.current = null;
    if (Math.abs(right) < Math.abs(down)) return;
    const top = currentState();
    const isOpen = top ? shownDrawer(top)?.isOpen : false;
    if (isOpen ? right < 0 : right > 0 && from.x <= EDGE) setDrawerOpen(!isOpen);
  };

  return (
    <View onTouchStart={begin} onTouchMove={follow} style={styles.ground}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1 } });
