import Card from './Card';
import { LayeredCardFace } from './faces/LayeredCardFace';
import { type ItemFaceProps, isDrawnByTile } from './itemFaceProps';
import { PackFace } from './PackFace';
import { StickerFace } from './StickerFace';

interface Props extends ItemFaceProps {
  /** The user's stickers of this design. */
  ownedIds?: readonly number[];
}

/** Any card, sticker or pack, put together from its layers: for items shown large. */
export function ItemFace({
  card,
  stickerTemplate,
  pack,
  fullSticker,
  handlePress,
  width,
  need = false,
  label,
  solidGhost = false,
  fullView,
  thumbnail = false,
  ownedIds,
  ...marks
}: Props) {
  const face = { width, thumbnail, label: need ? 'NEED' : label, ...marks };
  if (card && isDrawnByTile(card)) return <Card card={card} imageSize="large" {...face} />;
  if (pack) return <PackFace pack={pack} width={width} thumbnail={thumbnail} />;
  if (stickerTemplate) {
    const sticker = { stickerTemplate, fullSticker, solidGhost, need, ownedIds, handlePress };
    return <StickerFace {...sticker} />;
  }
  if (!card) return null;
  return <LayeredCardFace card={card} ghost={card.isGhost && !solidGhost} fullView={fullView} {...face} />;
}
