import Card from './Card';
import { RenderedCardFace } from './faces/RenderedCardFace';
import { type ItemFaceProps, isDrawnByTile } from './itemFaceProps';
import { PackFace } from './PackFace';
import { RenderedStickerFace } from './RenderedStickerFace';
import type { PictureSize } from './types';

export interface RenderedItemFaceProps extends ItemFaceProps {
  /** Not owned. */
  ghost?: boolean;
  /** Which of the finished pictures to load. */
  size?: PictureSize;
  /** The sticker is the user's own listing. */
  listing?: boolean;
}

const STICKER_SIZE = 150;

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
  fullView = false,
  thumbnail = true,
  ghost: isGhost = false,
  size,
  listing,
  ...marks
}: RenderedItemFaceProps) {
  const ghost = isGhost && !solidGhost;
  if (stickerTemplate) {
    const sticker = { stickerTemplate, fullSticker, handlePress, listing, solidGhost };
    const { count, labelColor } = marks;
    const look = { size: width ?? STICKER_SIZE, width, ghost, label, labelColor, count };
    return <RenderedStickerFace {...sticker} {...look} />;
  }
  if (pack) return <PackFace pack={pack} width={width} thumbnail={thumbnail} />;
  if (!card) return null;
  const face = { width, ghost, label: need ? 'NEED' : label, ...marks };
  return isDrawnByTile(card) ? (
    <Card card={card} imageSize={fullView ? 'large' : 'small'} thumbnail={thumbnail} {...face} />
  ) : (
    <RenderedCardFace card={card} size={size} fullView={fullView} {...face} />
  );
}
