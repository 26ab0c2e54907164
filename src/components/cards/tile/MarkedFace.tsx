import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type Marks, TileMarks } from './TileMarks';

interface Props extends Marks {
  width?: number;
  children: ReactNode;
}

/** A card's face with its label, badges and number of copies. */
export const MarkedFace = ({ width = 0, children, ...marks }: Props) => (
  <View>
    {children}
    <TileMarks {...marks} width={width} />
  </View>
);
