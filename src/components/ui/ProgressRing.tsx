import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, type CircleProps } from 'react-native-svg';

interface Props {
  /** How much of the ring is filled; beyond 100 it is full. */
  percentage: number;
  /** Diameter. */
  size: number;
  /** Thickness. */
  width: number;
  color: string;
  /** Of the part still to be filled. */
  trackColor: string;
  /** Degrees from the top at which the filling begins, clockwise. */
  rotation?: number;
  /** Draws the filled part, such as one that moves. Its length is the first of `strokeDasharray`. */
  Arc?: ComponentType<CircleProps>;
}

/** Fills its parent's corner; what stands in the ring lies beside it. */
export function ProgressRing({
  percentage,
  size,
  width,
  color,
  trackColor,
  rotation = 0,
  Arc = Circle,
}: Props) {
  const circle = { cx: size / 2, cy: size / 2, r: (size - width) / 2, fill: 'none', strokeWidth: width };
  const length = 2 * Math.PI * circle.r;
  const filled = Math.min(Math.max(percentage, 0), 100);
  return (
    <Svg
      width={size}
      height={size}
      // An SVG circle begins at three o'clock.
      style={[StyleSheet.absoluteFill, { transform: [{ rotate: `${rotation - 90}deg` }] }]}
    >
      <Circle {...circle} stroke={trackColor} />
      {filled > 0 && (
        <Arc
          {...circle}
          stroke={color}
          strokeLinecap="round"
          strokeDasharray={[(length * filled) / 100, length]}
        />
      )}
    </Svg>
  );
}
