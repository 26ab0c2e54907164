/*
 * Draws a glow that fades in once and keeps turning behind touches. The outer view fades and the
 * inner one turns, so the two animations stay apart.
 */
import prizeGlow from '@assets/images/backgrounds/spinner/prize_glow.png';
import { StyleSheet } from 'react-native';
import Animated, { Easing, FadeIn } from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';

export function PrizeGlow() {
  return (
    <Animated.View
      pointerEvents="none"
      entering={FadeIn.duration(800).delay(200).easing(Easing.ease)}
      style={styles.glow}
    >
      <Animated.View style={[StyleSheet.absoluteFill, turning]}>
        <PlatformImage source={prizeGlow} contentFit="cover" style={StyleSheet.absoluteFill} />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * A full turn ends where it began, so the linear loop has no visible jump.
 */
const turning = {
  animationName: { to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 24_000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

const SIZE = 960;

/**
 * Negative margins of 480, half the size, centre the glow on its parent's middle.
 */
const styles = StyleSheet.create({
  glow: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: SIZE,
    height: SIZE,
    marginTop: -SIZE / 2,
    marginLeft: -SIZE / 2,
  },
});
