import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

interface Props {
  color: string;
  /** Milliseconds until it is gone. */
  duration?: number;
}

/** The whole screen is light, which fades at once. */
export function Flash({ color, duration = 600 }: Props) {
  return (
    <Animated.View
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, { backgroundColor: color, animationDuration: duration }, fading]}
    />
  );
}

const fading = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
} as const;
