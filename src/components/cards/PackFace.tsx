/*
 * Shows a pack's image with its marks in a frame that can be pressed, labeled with the pack's
 * name. The height follows from the width, and the image fills that height.
 */
import type { PackTemplate } from '@/data/records';
import { faceHeight } from './faces/scaledStyles';
import { PackTemplateImage } from './PackTemplateImage';
import { PressableFace } from './tile/PressableFace';
import { type Marks, TileMarks } from './tile/TileMarks';

interface Props extends Marks {
  pack: Pick<PackTemplate, 'name' | 'images'>;
  width?: number;
  thumbnail: boolean;
  onPress?: () => void;
}

/**
 * The default width also reaches `TileMarks`, so the marks and the frame agree on the size when
 * `width` is omitted.
 */
export function PackFace({ pack, width = 150, thumbnail, onPress, ...marks }: Props) {
  return (
    <PressableFace
      label={pack.name}
      onPress={onPress}
      style={{ width, height: faceHeight(width), alignItems: 'center' }}
    >
      <PackTemplateImage packTemplate={pack} thumbnail={thumbnail} />
      <TileMarks {...marks} width={width} />
    </PressableFace>
  );
}
