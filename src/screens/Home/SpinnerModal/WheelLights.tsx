import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { colors } from '@/theme/colors';

/** From the frame's top down to the wheel's middle. */
export const MIDDLE = 595;
/** From there to the lamps in the rim. */
const RADIUS = 588;
const ANGLES = Array.from({ length: 11 }, (_, place) => (place - 5) * 4.5);

/** The lamps along the rim, taking turns. `top`: where the frame begins. */
export function WheelLights({ top }: { top: number }) {
  return (
    <View pointerEvents="none" style={[styles.middle, { top: top + MIDDLE }]}>
      {ANGLES.map((angle, place) => (
        <Animated.View
          key={angle}
          style={[
            styles.lamp,
            { transform: [{ rotate: `${angle}deg` }, { translateY: -RADIUS }] },
            { ...glowing, animationDelay: place % 2 ? -600 : 0 },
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
