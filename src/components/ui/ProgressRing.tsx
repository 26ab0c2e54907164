import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, type CircleProps } from 'react-native-svg';

interface Props {
  percentage: number;
  size: number;
  /** Thickness of the ring. */
  width: number;
  color: string;
  trackColor: string;
  /** Where the filled part starts, in degrees clockwise from the top. */
  rotation?: number;
  /** Renders the filled part, for example with an animation. Its length is the first value of `strokeDasharray`. */
  Arc?: ComponentType<CircleProps>;
}

/** Positioned absolutely: place it, and any content inside the ring, in a view that has the ring's size. */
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
      // SVG circles start on the right, not at the top.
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
