/*
 * Draws a star of triangular rays that fade from white at the center to transparent at the rim.
 */
import { Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { LightCanvas } from './LightCanvas';

interface Props {
  color: string;
  /** Diameter, in points. */
  size: number;
}

const COUNT = 14;

const point = (angle: number) =>
  `${(50 + 50 * Math.cos(angle)).toFixed(2)} ${(50 + 50 * Math.sin(angle)).toFixed(2)}`;

/**
 * Even rays are 0.2 radians wide, odd ones 0.09. `COUNT` must stay even, or two wide rays would be
 * neighbors where the circle closes. Ray 0 points right, at angle 0, between -0.1 and 0.1.
 */
const SHAPE = Array.from({ length: COUNT }, (_, ray) => {
  const angle = (ray / COUNT) * 2 * Math.PI;
  const half = ray % 2 ? 0.045 : 0.1;
  return `M50 50L${point(angle - half)}L${point(angle + half)}Z`;
}).join('');

/** The rays don't move by themselves: animate the view around them. */
export function Rays({ color, size }: Props) {
  const id = `rays${color.replace(/\W/g, '')}`;
  return (
    <LightCanvas size={size}>
      <Defs>
        <RadialGradient id={id} cx="50" cy="50" r="50" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#ffffff" stopOpacity={0.9} />
          <Stop offset="0.35" stopColor={color} stopOpacity={0.7} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d={SHAPE} fill={`url(#${id})`} />
    </LightCanvas>
  );
}
