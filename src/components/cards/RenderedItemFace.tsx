import Card from './Card';
import { RenderedCardFace } from './faces/RenderedCardFace';
import { type ItemFaceProps, isSvgCard } from './itemFaceProps';
import { PackFace } from './PackFace';
import { StickerView } from './StickerView';
import { MarkedFace } from './tile/MarkedFace';
import type { ImageSize } from './types';

interface Props extends ItemFaceProps {
  /** Whether the user doesn't own the item. */
  ghost?: boolean;
  /** Use `large` only where few items are shown: it can add a placeholder while a card's image loads. */
  size?: ImageSize;
  /** Whether this is a market listing. If so, a sticker has no market badge. */
  listing?: boolean;
}

/** To show an item large, use `ItemFace`. */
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
  return isSvgCard(card) ? (
    <Card card={card} imageSize={size} thumbnail={thumbnail} ghost={ghost} {...face} />
  ) : (
    <MarkedFace {...face}>
      <RenderedCardFace card={card} width={width} size={size} ghost={ghost} fullView={fullView} />
    </MarkedFace>
  );
}
