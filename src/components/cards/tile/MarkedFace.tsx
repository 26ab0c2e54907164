import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type Marks, TileMarks } from './TileMarks';

interface Props extends Marks {
  width?: number;
  children: ReactNode;
}

/** A card's face with the marks of a tile. */
export const MarkedFace = ({ width = 0, children, ...marks }: Props) => (
  <View>
    {children}
    <TileMarks {...marks} width={width} />
  </View>
);
