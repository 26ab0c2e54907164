import { StickerView } from '@/components/cards/StickerView';
import type { Sticker } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { colors } from '@/theme/colors';

interface Props {
  sticker: Sticker;
  direction: TradeDirection;
  width: number;
}

/** A sticker of a trade. Who needs it is said the other way round than of cards: collectors know it like that. */
export function TradeSticker({ sticker, direction, width }: Props) {
  const { stickerTemplate } = sticker;
  const isNeeded = stickerTemplate.ownedStickerIds?.length === 0;
  const [label, labelColor] =
    direction === 'in' ? ['THEY NEED', colors.darkGreen] : ['NEED', colors.darkPink];
  return (
    <StickerView
      stickerTemplate={stickerTemplate}
      fullSticker={sticker}
      width={width}
      label={isNeeded ? label : undefined}
      labelColor={labelColor}
    />
  );
}
