import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

interface Props {
  color: string;
  /** Milliseconds before it comes. */
  delay?: number;
  /** Milliseconds until it is gone. */
  duration?: number;
}

/** The whole screen is light, which fades at once. */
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

const fading = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationTimingFunction: 'ease-out',
  animationFillMode: 'forwards',
} as const;
