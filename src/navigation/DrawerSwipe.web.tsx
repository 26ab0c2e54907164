import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { currentState } from './container';
import type { DrawerSwipeProps } from './DrawerSwipe';
import { setDrawerOpen } from './navigator';
import { shownDrawer } from './shown';

/** How near the left edge a swipe must start to open the menu, in points. The same as on phones. */
const EDGE = 32;

/** How far a finger must move to count as a swipe, in points. */
const PULL = 10;

/** Adds swipes to the side menu, which supports none in browsers. */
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
    // The direction of the first movement decides whether this is a swipe. Ignore the rest of the gesture.
    start.current = null;
    if (Math.abs(right) < Math.abs(down)) return;
    const top = currentState();
    const isOpen = top ? shownDrawer(top)?.isOpen : false;
    if (isOpen ? right < 0 : right > 0 && from.x <= EDGE) setDrawerOpen(!isOpen);
  };

  return (
    <View onTouchStart={begin} onTouchMove={follow} style={styles.whole}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
