import type { MarketItem } from '@/routes/market';
import Card from './Card';
import { PackFace } from './PackFace';
import { StickerView } from './StickerView';

interface Props extends MarketItem {
  width: number;
  /** The largest picture of a card to load. */
  size?: 'small' | 'medium' | 'large';
}

/** The tile of any card, sticker or pack that somebody owns. */
export function ItemTile({ card, sticker, pack, width, size }: Props) {
  if (card) return <Card card={card} width={width} imageSize={size} />;
  if (sticker) {
    return (
      <StickerView stickerTemplate={sticker.stickerTemplate} fullSticker={sticker} width={width} listing />
    );
  }
  return pack && <PackFace pack={pack.packTemplate} width={width} thumbnail />;
}
