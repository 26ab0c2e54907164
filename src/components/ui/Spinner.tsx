/*
 * Shows an endless loading indicator that depends on the platform: a turning arc on iOS, three
 * bouncing dots elsewhere. Keyframes and timings are constants of the module, so an instance only
 * works out its geometry from `size`.
 */
import { Platform, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '@/theme/colors';

interface Props {
  size: number;
  color?: string;
}

export function Spinner({ size, color = colors.darkPink }: Props) {
  return Platform.OS === 'ios' ? (
    <TurningArc size={size} color={color} />
  ) : (
    <BouncingDots size={size} color={color} />
  );
}

// All turning arcs share these keyframes: a list can show dozens of them, and browsers recalculate the styles of the
// whole page for every new animation.
const turning = css.keyframes({
  from: { transform: [{ rotate: '0deg' }] },
  to: { transform: [{ rotate: '360deg' }] },
});

const turn = {
  animationName: turning,
  animationDuration: 1000,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

export function TurningArc({ size, color = colors.darkPink }: Props) {
  // Half of the stroke lies outside the radius, so the radius is shortened to keep the arc inside
  // its box. The gap is as long as the whole circumference, which leaves a single dash of 70%. For
  // size 24, the stroke is 2, the radius 11, the circumference about 69.1 and the dash about 48.4.
  const width = size / 12;
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  return (
    <Animated.View style={[{ width: size, height: size }, turn]}>
      <Svg width={size} height={size}>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={radius}
          fill="none"
          stroke={color}
          strokeWidth={width}
          strokeLinecap="round"
          strokeDasharray={[length * 0.7, length]}
        />
      </Svg>
    </Animated.View>
  );
}

/**
 * A dot grows and shrinks in the first 80% of the cycle, then stays invisible for the remaining
 * 280 of 1400 ms.
 */
const bouncing = css.keyframes({
  '0%': { transform: [{ scale: 0 }] },
  '40%': { transform: [{ scale: 1 }] },
  '80%': { transform: [{ scale: 0 }] },
  '100%': { transform: [{ scale: 0 }] },
});

const bounce = {
  animationName: bouncing,
  animationDuration: 1400,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;

/**
 * Negative delays start a dot partway through its cycle, so the dots are out of step from the
 * first frame. The values are also the React keys and have to differ.
 */
const DOT_DELAYS = [-320, -160, 0];

function BouncingDots({ size, color }: Props) {
  // The row is wider than `size`: for 20, three dots of 10 with margins of 1.25 on both sides take
  // 37.5.
  const dot = {
    width: size / 2,
    height: size / 2,
    borderRadius: size / 4,
    marginHorizontal: size / 16,
    backgroundColor: color,
  };
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', height: size }}>
      {DOT_DELAYS.map((delay) => (
        <Animated.View key={delay} style={[dot, bounce, { animationDelay: delay }]} />
      ))}
    </View>
  );
}
