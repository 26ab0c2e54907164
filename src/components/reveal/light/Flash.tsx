/*
 * Covers its parent with a color that fades out once, letting touches through.
 */
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

interface Props {
  color: string;
  /** Milliseconds before the flash. */
  delay?: number;
  /** Milliseconds that the flash takes to fade out. */
  duration?: number;
}

export function Flash({ color, delay = 0, duration = 600 }: Props) {
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        StyleSheet.absoluteFill,
        {
          backgroundColor: color,
          opacity: delay ? 0 : 1,
          animationDelay: delay,
          animationDuration: duration,
        },
        fading,
      ]}
    />
  );
}

/**
 * Without `forwards`, the view would return to its static opacity after the fade, which is 1 if
 * there is no delay.
 */
const fading = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationTimingFunction: 'ease-out',
  animationFillMode: 'forwards',
} as const;
