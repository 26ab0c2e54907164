import { imageSourceFromList } from '@/components/ui/images';
import type { Sticker, StickerTemplate } from '@/data/records';
import { BADGE_ICONS } from './badges';
import { sharpSize } from './cardImages';
import { countText } from './faces/texts';
import { said, stickerName } from './itemName';
import { NamedPicture } from './tile/NamedPicture';
import { PressableFace } from './tile/PressableFace';
import { type Marks, TileMarks } from './tile/TileMarks';

/** A design, or what an answer tells of it. Screens that let the user pick stickers note the picked ones on it. */
export type PickableStickerTemplate = Pick<Partial<StickerTemplate>, 'title' | 'rarity' | 'images'> & {
  selectedIds?: readonly number[];
};

interface Props extends Omit<Marks, 'badges'> {
  stickerTemplate: PickableStickerTemplate;
  /** The owned sticker; it tells whether it is on the market. */
  fullSticker?: Partial<Sticker>;
  width?: number;
  isFaint?: boolean;
  /** The user's own listing: no need to say that it is on the market. */
  listing?: boolean;
  isSelected?: boolean;
  onPress?: () => void;
}

/** A sticker, in a list or on its own. */
export function StickerFace({
  stickerTemplate,
  fullSticker,
  width = 150,
  isFaint = false,
  listing = false,
  isSelected,
  onPress,
  ...marks
}: Props) {
  const isOnMarket = fullSticker?.isMarketList && !listing;
  const [large, small] = ['main_size800', 'main_size200'].map((name) =>
    imageSourceFromList(stickerTemplate.images, { name }),
  );
  // The small one has 200 pixels across, as a card's medium one.
  const sharp = sharpSize(width) === 'large' ? large : small;
  const size = { width, height: width };
  return (
    <PressableFace
      label={said(stickerName(stickerTemplate, fullSticker), marks.label, countText(marks.count))}
      onPress={onPress}
      isSelected={isSelected}
      style={size}
    >
      <NamedPicture
        source={sharp ?? large ?? small ?? null}
        name={stickerTemplate.title ?? ''}
        style={[size, isFaint && { opacity: 0.4 }]}
      />
      <TileMarks {...marks} badges={isOnMarket ? [BADGE_ICONS.marketBadge] : []} width={width} />
    </PressableFace>
  );
}
