import { View } from 'react-native';
import Card from './Card';
import { LayeredCardFace } from './faces/LayeredCardFace';
import { faceHeight } from './faces/scaledStyles';
import { type ItemFaceProps, isDrawnByTile } from './itemFaceProps';
import { PackTemplateImage } from './PackTemplateImage';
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
  if (pack) {
    return (
      <View style={width === undefined ? undefined : { width, height: faceHeight(width) }}>
        <PackTemplateImage packTemplate={pack} thumbnail={thumbnail} />
      </View>
    );
  }
  if (stickerTemplate) {
    const sticker = { stickerTemplate, fullSticker, solidGhost, need, ownedIds, handlePress };
    return <StickerFace {...sticker} />;
  }
  if (!card) return null;
  return <LayeredCardFace card={card} ghost={card.isGhost && !solidGhost} fullView={fullView} {...face} />;
}
