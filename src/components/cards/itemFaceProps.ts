import type { PackTemplate, Sticker } from '@/data/records';
import type { PickableStickerTemplate } from './StickerFace';
import type { Marks } from './tile/TileMarks';
import type { ShownCard } from './types';

/** Set exactly one of `card`, `stickerTemplate` and `pack`. */
export interface ItemFaceProps extends Marks {
  card?: ShownCard;
  stickerTemplate?: PickableStickerTemplate;
  pack?: PackTemplate;
  /** The sticker copy's own fields, such as its mint number. */
  fullSticker?: Partial<Sticker>;
  /** Makes a sticker or pack a button. Ignored for cards. */
  handlePress?: () => void;
  width?: number;
  /** Labels the item "NEED" instead of `label`. */
  need?: boolean;
  /** Shows the item like an owned one, even if the user doesn't own it. */
  solidGhost?: boolean;
  /** On a relic card, shows the video and the details of its in-game item. */
  fullView?: boolean;
  thumbnail?: boolean;
}

/** Whether `ItemFace` and `RenderedItemFace` show this card with the `Card` component. */
export function isSvgCard({ images, cardTemplate: template }: ShownCard): boolean {
  if (!images || !template || template.cardType === 'streamer') return false;
  return Boolean(images.svg ?? template.images?.svg);
}
