import { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { LightCanvas } from './LightCanvas';

interface Props {
  color: string;
  /** Diameter, in points. */
  size: number;
}

export function Halo({ color, size }: Props) {
  // In browsers, gradient ids are global. Without the color, all halos would have the color of the first.
  const id = `halo${color.replace(/\W/g, '')}`;
  return (
    <LightCanvas size={size}>
      <Defs>
        <RadialGradient id={id} cx="50" cy="50" r="50" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor="#ffffff" stopOpacity={0.95} />
          <Stop offset="0.22" stopColor={color} stopOpacity={0.8} />
          <Stop offset="0.6" stopColor={color} stopOpacity={0.22} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx="50" cy="50" r="50" fill={`url(#${id})`} />
    </LightCanvas>
  );
}
