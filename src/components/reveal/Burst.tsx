/*
 * Draws colored light centered on a revealed item, larger for higher ranks. Rank 0 gets none, rank
 * 1 a halo, and higher ranks get rays and a flash across the whole area. Entrance and rotation are
 * on nested views, so that neither style overrides the other.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useIsSettled } from './imageQueue';
import type { ItemReveal } from './itemReveals';
import { Flash } from './light/Flash';
import { Halo } from './light/Halo';
import { Rays } from './light/Rays';
import { burstEntrance, burstRotation, ENTRANCE_DELAY } from './motion';

interface Props extends Pick<ItemReveal, 'look' | 'imageUrl'> {
  /** How far below the middle of the screen the item is, in points. */
  offsetY: number;
}

export function Burst({ look: { color, rank }, imageUrl, offsetY }: Props) {
  const { width } = useWindowDimensions();
  // Wait for the item's image, so that the light appears together with the item.
  const isSettled = useIsSettled(imageUrl);
  // An image that failed also counts as settled, so the light still appears. This return must stay
  // below the hooks, which React needs in every render.
  if (rank === 0 || !isSettled) return null;
  const size = width * (1.5 + rank * 0.3);
  // The style puts the top left corner at the middle, and the negative margins pull the center
  // there. With a width of 400, rank 1 and an offset of 50, the size is 720 and the margins are
  // -360 and -310.
  const position = { width: size, height: size, marginLeft: -size / 2, marginTop: offsetY - size / 2 };
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {rank > 1 && (
        <View style={[StyleSheet.absoluteFill, { opacity: rank / 4 }]}>
          <Flash color={color} delay={ENTRANCE_DELAY} duration={500 + rank * 100} />
        </View>
      )}
      <Animated.View style={[styles.light, position, burstEntrance]}>
        <Animated.View style={[StyleSheet.absoluteFill, burstRotation]}>
          {rank > 1 ? <Rays color={color} size={size} /> : <Halo color={color} size={size} />}
        </Animated.View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ light: { position: 'absolute', top: '50%', left: '50%' } });
