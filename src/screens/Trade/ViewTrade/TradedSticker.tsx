import { mintText } from '@/components/cards/faces/texts';
import { StickerView } from '@/components/cards/StickerView';
import type { TradeSticker } from '@/data/records';
import type { TradeDirection } from '@/routes/trade';
import { StickerImpact } from '../score/StickerImpact';
import { useStickerDesign } from '../stickerDesign';
import { TradedItem } from '../table/TradedItem';
import type { Room } from '../table/TradeSide';

interface Props {
  sticker: TradeSticker;
  direction: TradeDirection;
  ownerUserId: number;
  otherUserId: number;
  room: Room;
  hasEnded: boolean;
}

/** A sticker of a trade, and what it does to both scores. */
export function TradedSticker({ sticker, room, hasEnded, ...exchange }: Props) {
  const design = useStickerDesign(sticker, exchange.ownerUserId, exchange.otherUserId);
  return (
    <TradedItem
      picture={
        <StickerView
          stickerTemplate={design}
          fullSticker={{ mintBatch: sticker.mintBatch, mintNumber: sticker.mintNumber }}
          width={Math.min(room.width, room.height)}
        />
      }
      season={design.properties?.season}
      mint={mintText(sticker)}
    >
      {!hasEnded && <StickerImpact {...exchange} sticker={sticker} />}
    </TradedItem>
  );
}
