import { View } from 'react-native';
import type { PackTemplate } from '@/data/records';
import { faceHeight } from './faces/scaledStyles';
import { PackTemplateImage } from './PackTemplateImage';

interface Props {
  pack: PackTemplate;
  width?: number;
  thumbnail: boolean;
}

/** A pack among cards: in a box of their shape. */
export function PackFace({ pack, width, thumbnail }: Props) {
  return (
    <View style={width === undefined ? undefined : { width, height: faceHeight(width) }}>
      <PackTemplateImage packTemplate={pack} thumbnail={thumbnail} />
    </View>
  );
}
