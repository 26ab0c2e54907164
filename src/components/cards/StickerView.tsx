import type { Sticker } from '@/data/records';
import { type PickableStickerTemplate, StickerFace } from './StickerFace';
import type { Marks } from './tile/TileMarks';

interface Props extends Marks {
  stickerTemplate: PickableStickerTemplate;
  /** The owned sticker. */
  fullSticker?: Partial<Sticker>;
  width?: number;
  /** Not owned. */
  ghost?: boolean;
  /** Undimmed though not owned. */
  solidGhost?: boolean;
  need?: boolean;
  /** The user's own listing. */
  listing?: boolean;
  /** Chosen among others. */
  selected?: boolean;
  handlePress?: () => void;
}

/** A sticker's tile. */
export function StickerView({
  stickerTemplate,
  fullSticker,
  width,
  ghost = false,
  solidGhost = false,
  need = false,
  listing,
  selected,
  handlePress,
  label,
  labelColor,
  count,
}: Props) {
  const isMissing = ghost && !solidGhost;
  return (
    <StickerFace
      stickerTemplate={stickerTemplate}
      fullSticker={fullSticker}
      width={width}
      isFaint={isMissing}
      listing={listing}
      isSelected={selected}
      onPress={handlePress}
      label={label || (need || isMissing ? 'NEED' : undefined)}
      labelColor={labelColor}
      count={count}
    />
  );
}
