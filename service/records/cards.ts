import type { CardHistoryEntry, EthStatus, ItemStatus } from '@/data/records/cards';
import type { CardTemplate } from './cardTemplates';
import type { ImageSizes } from './images';
import type { Relic } from './relics';
import type { StickerTemplate } from './stickers';

export type * from '@/data/records/cards';

/** A sticker that is attached to a card. */
export interface AppliedSticker {
  id: number;
  cardId: number;
  slot: number;
  stickerTemplate: StickerTemplate;
}

/** One copy of a card. */
export interface Card {
  id: number;
  uuid: string;
  /** Id of the current owner. Absent if no one owns the card. */
  userId?: number;
  /** Stickers never have this field, so the app recognizes cards by it. */
  cardTemplateId: number;
  /** Absent in some responses. The app can load the template by `cardTemplateId`. */
  cardTemplate?: CardTemplate;
  status: ItemStatus;
  ethStatus: EthStatus;
  /** A letter, which the app shows together with `mintNumber`: "A57". Batch A and low numbers are the best. */
  mintBatch: string;
  mintNumber: number;
  /** The app shows the rating times 10. If it is 0 or absent, the card has none. */
  rating?: number;
  /** From 1 to 5. If absent, the card counts as level 1. */
  level?: number;
  /** Bonus of the current level, as a fraction. */
  levelBonus: number;
  /** Path on the CDN. Only present on signed cards. */
  signatureImage?: string;
  isMarketList: boolean;
  /** Id of the listing. Only present while the card is listed. */
  marketId?: number;
  /** Whether the owner offers the card for trade. */
  isTradeList: boolean;
  active: boolean;
  /** Whether this is the user's first copy of the card. Only sent when a pack, a craft or a QR code brings a card. */
  isNewCardTemplate?: boolean;
  /** Rendered images. Absent if the app composes the card from layers. */
  images?: ImageSizes;
  /** URL of a single image for all sizes. Only used if there are no `images`. */
  render?: string;
  /** The in-game item that comes with the card, if there is one. */
  relic?: Relic;
  stickers?: AppliedSticker[];
  /** In the order in which the app shows it. */
  history: CardHistoryEntry[];
  type: string;
  isGhost: boolean;
  ethTransactions?: unknown[];
}

/** The digital card that belongs to the QR code on a physical card. */
export interface QRCodeResult {
  card: Card;
  cardTemplate: CardTemplate;
}
