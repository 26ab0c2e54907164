import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type Marks, TileMarks } from './TileMarks';

interface Props extends Marks {
  width?: number;
  children: ReactNode;
}

export const MarkedFace = ({ width = 0, children, ...marks }: Props) => (
  <View>
    {children}
    <TileMarks {...marks} width={width} />
  </View>
);
