import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { fadeInUpward } from '@/components/ui/entrances';

interface Props {
  children: ReactNode;
  /** Milliseconds before it begins; they grow down the form. */
  delay?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
}

/** One block of a form, fading in upward in its turn. */
export function Rise({ children, delay = 0, duration = 500, style }: Props) {
  return (
    <Animated.View entering={fadeInUpward(duration, delay)} style={style}>
      {children}
    </Animated.View>
  );
}
