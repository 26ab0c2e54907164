import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { riseIn } from './entrances';

interface Props {
  children: ReactNode;
  /** Milliseconds before it begins; they grow down the page. */
  delay?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
}

/** One block of a page, fading in upward in its turn. */
export function Rise({ children, delay, duration = 500, style }: Props) {
  return <Animated.View style={[style, riseIn(duration, delay)]}>{children}</Animated.View>;
}
