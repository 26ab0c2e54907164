import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/theme/colors';

/** Distance from the top of the wheel's frame to the center of the wheel, in points. */
export const MIDDLE = 595;
/** Distance from the center of the wheel to the lamps on its rim, in points. */
const RADIUS = 588;
const ANGLES = Array.from({ length: 11 }, (_, index) => (index - 5) * 4.5);

/** `top`: distance from the top of the parent to the wheel's frame. */
export function WheelLights({ top }: { top: number }) {
  return (
    <View pointerEvents="none" style={[styles.middle, { top: top + MIDDLE }]}>
      {ANGLES.map((angle, index) => (
        <Animated.View
          key={angle}
          style={[
            styles.lamp,
            { transform: [{ rotate: `${angle}deg` }, { translateY: -RADIUS }] },
            { ...glowing, animationDelay: index % 2 ? -600 : 0 },
          ]}
        />
      ))}
    </View>
  );
}

const glowing = {
  animationName: { '0%': { opacity: 0 }, '50%': { opacity: 1 }, '100%': { opacity: 0 } },
  animationDuration: 1200,
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  middle: { position: 'absolute', left: '50%' },
  lamp: {
    position: 'absolute',
    top: -5,
    left: -5,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.white,
    boxShadow: `0 0 10px ${colors.fusionYellow}`,
  },
});
