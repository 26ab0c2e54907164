/*
 * Draws a small arrow that fades in, rests, and then drops while fading out, again and again. The
 * outer view moves and the image inside is rotated, so the fall stays vertical whatever the
 * rotation.
 */
import arrowIcon from '@assets/images/icons/back_icon.png';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';

interface Props {
  size?: number;
  color?: string;
}

export const FallingArrow = ({ size = 10, color = colors.inactive }: Props) => (
  <Animated.View style={fall}>
    <PlatformImage
      source={arrowIcon}
      tintColor={color}
      style={{ width: size, height: size, transform: [{ rotate: '-90deg' }] }}
    />
  </Animated.View>
);

/**
 * In a cycle of 3000 ms, the arrow arrives after 300 ms, rests until 2700 ms and falls by 8 in the
 * remaining 300 ms. The delay applies only before the first cycle.
 */
const fall = {
  animationName: {
    '0%': { opacity: 0, transform: [{ translateY: -4 }] },
    '10%': { opacity: 1, transform: [{ translateY: 0 }] },
    '90%': { opacity: 1, transform: [{ translateY: 0 }] },
    '100%': { opacity: 0, transform: [{ translateY: 8 }] },
  },
  animationDelay: 2600,
  animationDuration: 3000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;
