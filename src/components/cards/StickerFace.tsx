import { imageSourceFromList } from '@/components/ui/images';
import type { Sticker, StickerTemplate } from '@/data/records';
import { BADGE_ICONS } from './badges';
import { sharpImageSize } from './cardImages';
import { countText } from './faces/texts';
import { joinLabels, stickerName } from './itemName';
import { ItemImage } from './tile/ItemImage';
import { PressableFace } from './tile/PressableFace';
import { type Marks, TileMarks } from './tile/TileMarks';

/** A sticker template, or the part of it that a response contains. */
export type PickableStickerTemplate = Pick<Partial<StickerTemplate>, 'title' | 'rarity' | 'images'> & {
  selectedIds?: readonly number[];
};

interface Props extends Omit<Marks, 'badges'> {
  stickerTemplate: PickableStickerTemplate;
  /** The sticker copy's own fields, such as its mint number. */
  fullSticker?: Partial<Sticker>;
  width?: number;
  isDimmed?: boolean;
  /** Whether this is a market listing. If so, the market badge is left out. */
  listing?: boolean;
  isSelected?: boolean;
  onPress?: () => void;
}

export function StickerFace({
  stickerTemplate,
  fullSticker,
  width = 150,
  isDimmed = false,
  listing = false,
  isSelected,
  onPress,
  ...marks
}: Props) {
  const isOnMarket = fullSticker?.isMarketList && !listing;
  const [large, small] = ['main_size800', 'main_size200'].map((name) =>
    imageSourceFromList(stickerTemplate.images, { name }),
  );
  // The small image is 200 pixels wide, about the same as a card's medium one.
  const sharp = sharpImageSize(width) === 'large' ? large : small;
  const size = { width, height: width };
  return (
    <PressableFace
      label={joinLabels(stickerName(stickerTemplate, fullSticker), marks.label, countText(marks.count))}
      onPress={onPress}
      isSelected={isSelected}
      style={size}
    >
      <ItemImage
        source={sharp ?? large ?? small ?? null}
        name={stickerTemplate.title ?? ''}
        style={[size, isDimmed && { opacity: 0.4 }]}
      />
      <TileMarks {...marks} badges={isOnMarket ? [BADGE_ICONS.marketBadge] : []} width={width} />
    </PressableFace>
  );
}
