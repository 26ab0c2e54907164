/*
 * Draws the light behind an item, centred on the window and scaled by the rank of its tier. Rank 0
 * gets none, rank 1 a halo, and higher ranks get rays and a flash.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { Flash } from '../light/Flash';
import { Halo } from '../light/Halo';
import { Rays } from '../light/Rays';
import type { TierLook } from '../tierLook';
import { bursting, turning } from './motion';

/** The light of a rare item: the rarer, the more of it. */
export function Burst({ look: { color, rank } }: { look: TierLook }) {
  const { width, height } = useWindowDimensions();
  if (rank === 0) return null;
  // In a window of 400 by 800, rank 2 gives 400 × 2.1 = 840, placed at left -220 and top -20. The
  // negative offsets keep the square centred although it is larger than the window. Its flash
  // lasts 700 ms.
  const size = width * (1.5 + rank * 0.3);
  const place = { left: (width - size) / 2, top: (height - size) / 2, width: size, height: size };
  return (
    <Animated.View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {rank > 1 && <Flash color={color} duration={500 + rank * 100} />}
      <Animated.View style={[styles.light, place, bursting]}>
        <Animated.View style={[StyleSheet.absoluteFill, turning]}>
          {rank > 1 ? <Rays color={color} size={size} /> : <Halo color={color} size={size} />}
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ light: { position: 'absolute' } });
