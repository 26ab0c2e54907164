/*
 * Draws one sticker of a trade with its season and mint, and adds its effect on the score while
 * the trade is open.
 */
import { mintText } from '@/components/cards/faces/texts';
import { StickerView } from '@/components/cards/StickerView';
import type { TradeSticker } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { StickerImpact } from '../score/StickerImpact';
import { TradedItem } from '../table/TradedItem';
import type { MaxSize } from '../table/TradeSide';
import { useStickerDesign } from '../useStickerDesign';

interface Props {
  sticker: TradeSticker;
  direction: TradeDirection;
  ownerUserId: number;
  otherUserId: number;
  maxSize: MaxSize;
  hasEnded: boolean;
}

/**
 * `exchange` gathers the direction and the two user ids, which go on to `StickerImpact` unchanged.
 * The sticker's width is the smaller of the two limits, so a space of 90 by 120 gives 90.
 */
export function TradedSticker({ sticker, maxSize, hasEnded, ...exchange }: Props) {
  const design = useStickerDesign(sticker, exchange.ownerUserId, exchange.otherUserId);
  return (
    <TradedItem
      image={
        <StickerView
          stickerTemplate={design}
          fullSticker={{ mintBatch: sticker.mintBatch, mintNumber: sticker.mintNumber }}
          width={Math.min(maxSize.width, maxSize.height)}
        />
      }
      season={design.properties?.season}
      mint={mintText(sticker)}
    >
      {!hasEnded && <StickerImpact {...exchange} sticker={sticker} />}
    </TradedItem>
  );
}
