import type { Sticker } from '@/data/records';
import { type PickableStickerTemplate, StickerFace } from './StickerFace';
import type { Marks } from './tile/TileMarks';

interface Props extends Marks {
  stickerTemplate: PickableStickerTemplate;
  /** The sticker copy's own fields, such as its mint number. */
  fullSticker?: Partial<Sticker>;
  width?: number;
  /** Whether the user doesn't own the sticker. */
  ghost?: boolean;
  /** Shows the sticker like an owned one, even if the user doesn't own it. */
  solidGhost?: boolean;
  need?: boolean;
  /** Whether this is a market listing. If so, the market badge is left out. */
  listing?: boolean;
  selected?: boolean;
  handlePress?: () => void;
}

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
      isDimmed={isMissing}
      listing={listing}
      isSelected={selected}
      onPress={handlePress}
      label={label || (need || isMissing ? 'NEED' : undefined)}
      labelColor={labelColor}
      count={count}
    />
  );
}
