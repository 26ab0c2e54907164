import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { riseIn } from './entrances';

interface Props {
  children: ReactNode;
  /** Milliseconds before the block appears. Use a longer delay for each block further down the page. */
  delay?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
}

export function Rise({ children, delay, duration = 500, style }: Props) {
  return <Animated.View style={[style, riseIn(duration, delay)]}>{children}</Animated.View>;
}
