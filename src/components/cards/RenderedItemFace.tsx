import Card from './Card';
import { RenderedCardFace } from './faces/RenderedCardFace';
import { type ItemFaceProps, isRenderedByTile } from './itemFaceProps';
import { PackFace } from './PackFace';
import { StickerView } from './StickerView';
import { MarkedFace } from './tile/MarkedFace';
import type { ImageSize } from './types';

interface Props extends ItemFaceProps {
  /** Not owned. */
  ghost?: boolean;
  /** `large` for one of few items. */
  size?: ImageSize;
  /** The sticker is the user's own listing. */
  listing?: boolean;
}

/** Any card, sticker or pack as the service has drawn it: for items in lists. */
export function RenderedItemFace({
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
  thumbnail = true,
  ghost: isGhost = false,
  size,
  listing,
  ...marks
}: Props) {
  const ghost = isGhost && !solidGhost;
  const face = { width, label: need ? 'NEED' : label, ...marks };
  if (stickerTemplate) {
    const sticker = { stickerTemplate, fullSticker, ghost, listing, handlePress };
    return <StickerView {...sticker} {...face} />;
  }
  if (pack) return <PackFace pack={pack} thumbnail={thumbnail} onPress={handlePress} {...face} />;
  if (!card) return null;
  return isRenderedByTile(card) ? (
    <Card card={card} imageSize={size} thumbnail={thumbnail} ghost={ghost} {...face} />
  ) : (
    <MarkedFace {...face}>
      <RenderedCardFace card={card} width={width} size={size} ghost={ghost} fullView={fullView} />
    </MarkedFace>
  );
}
