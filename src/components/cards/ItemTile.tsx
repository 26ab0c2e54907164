/*
 * Shows a market item as a tile, taking the first that is present of card, sticker and pack. Cards
 * and stickers are passed on as they are, while a pack may first need its template loaded for the
 * images.
 */
import { CACHE_TIMES } from '@/data/cacheTimes';
import { usePackTemplate } from '@/data/queryHooks';
import type { ListedPackTemplate } from '@/data/records';
import type { MarketItem } from '@/routes/market';
import Card from './Card';
import { PackFace } from './PackFace';
import { StickerView } from './StickerView';

interface Props extends MarketItem {
  width: number;
  /** For cards only: see `imageSize` of `Card`. */
  size?: 'small' | 'medium' | 'large';
}

export function ItemTile({ card, sticker, pack, width, size }: Props) {
  if (card) return <Card card={card} width={width} imageSize={size} />;
  if (sticker) {
    return (
      <StickerView stickerTemplate={sticker.stickerTemplate} fullSticker={sticker} width={width} listing />
    );
  }
  // Without a pack, this returns the missing value itself, which React renders as nothing.
  return pack && <PackTile template={pack.packTemplate} width={width} />;
}

/** Some responses lack the pack's images. In that case, this loads the whole template. */
function PackTile({ template, width }: { template: ListedPackTemplate; width: number }) {
  const { id, name, images = [] } = template;
  // The hook has to be called on every render, so a pack that has images passes `undefined`
  // instead of skipping the call.
  const { data: whole } = usePackTemplate(images.length > 0 ? undefined : id, CACHE_TIMES.catalogue);
  // Until the whole template arrives, the face gets the name and an empty list of images.
  return <PackFace pack={whole ?? { name, images }} width={width} thumbnail />;
}
