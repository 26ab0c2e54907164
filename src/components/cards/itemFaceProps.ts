import type { PackTemplate, Sticker } from '@/data/records';
import type { PickableStickerTemplate } from './StickerFace';
import type { Marks } from './tile/TileMarks';
import type { ShownCard } from './types';

/** One of `card`, `stickerTemplate` and `pack` says what to draw. */
export interface ItemFaceProps extends Marks {
  card?: ShownCard;
  stickerTemplate?: PickableStickerTemplate;
  /** A pack's template. */
  pack?: PackTemplate;
  /** The owned sticker. */
  fullSticker?: Partial<Sticker>;
  /** Makes a sticker or pack touchable. */
  handlePress?: () => void;
  width?: number;
  /** The user needs this item: says so in place of `label`. */
  need?: boolean;
  /** Draws what isn't owned without dimming it. */
  solidGhost?: boolean;
  /** The card on its own, with all it has. */
  fullView?: boolean;
  thumbnail?: boolean;
}

/** The service has drawn the card as SVG, so the tile shows it. Streamers are always put together from layers. */
export function isRenderedByTile({ images, cardTemplate: template }: ShownCard): boolean {
  if (!images || !template || template.cardType === 'streamer') return false;
  return Boolean(images.svg ?? template.images?.svg);
}
