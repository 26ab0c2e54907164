/*
 * Draws a tilted hand that pulses without end to show where to tap. It is positioned absolutely,
 * so the caller's `style` decides where in the parent it sits, and it lets touches through to the
 * button beneath.
 */
import tap from '@assets/images/animation/tap.png';
import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';

export const TapHand = ({ size, style }: { size: DimensionValue; style?: StyleProp<ViewStyle> }) => (
  <Animated.View style={[styles.hand, { width: size }, style, tapAnimation]}>
    <PlatformImage source={tap} contentFit="contain" style={styles.image} />
  </Animated.View>
);

/**
 * The tilt is repeated in both keyframes because an animated `transform` replaces the whole list.
 * Alternating makes one full pulse last 2 * 600 = 1200 ms.
 */
const tapAnimation = {
  animationName: {
    from: { transform: [{ rotate: '-20deg' }, { scale: 1 }] },
    to: { transform: [{ rotate: '-20deg' }, { scale: 0.85 }] },
  },
  animationDuration: 600,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  hand: { position: 'absolute', aspectRatio: 1, pointerEvents: 'none' },
  image: { width: '100%', height: '100%' },
});
