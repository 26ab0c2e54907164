import type { CardTemplate } from './cardTemplates';
import type { ImageSizes } from './images';
import type { Relic } from './relics';
import type { StickerTemplate } from './stickers';

/**
 * What a card or sticker is being used for. Only 'available' ones can be listed on the market, put on a roster or used
 * in a craft.
 */
export type ItemStatus =
  | 'available'
  | 'market'
  | 'ult_team'
  | 'ult_team_lvl'
  | 'leveling'
  | 'redeeming'
  | 'eth_locking'
  | 'eth_locked'
  | 'eth_unlocking';

export type EthStatus = 'none' | 'creating' | 'created';

export interface CardHistoryEntry {
  /** 'mint', 'pack', 'market', 'gift', 'trade', 'level-upgrade', 'eth-created' … */
  type: string;
  receiver?: { username: string; avatar: string };
  sender?: { username: string; avatar: string };
  /** A price, or the card's new level. */
  value?: number;
  costType?: string;
  /** Hash of the Ethereum transaction. */
  ethTransaction?: string;
  created: string;
}

export interface AppliedSticker {
  id: number;
  cardId: number;
  slot: number;
  stickerTemplate: StickerTemplate;
}

/** The part of a card's record that the app needs to show the card. */
export interface ShownCard {
  id: number;
  /** Stickers never have this field, so the app recognizes cards by it. */
  cardTemplateId: number;
  /** Absent in some responses. The app can load the template by `cardTemplateId`. */
  cardTemplate?: CardTemplate;
  /** A letter, usually shown before `mintNumber`: "A57". Batch A and low numbers are the best. */
  mintBatch: string;
  mintNumber: number;
  /** The app shows the rating times 10. If it is 0 or absent, the card has none. */
  rating?: number;
  uuid?: string;
  /** From 1 to 5. If absent, the card counts as level 1. */
  level?: number;
  /** Rendered images. Only present from season 2020 on. */
  images?: ImageSizes;
  /** URL of a single image for all sizes. The app prefers those in `images`. */
  render?: string;
  relic?: Relic;
  /** Path on the CDN. Only present on signed cards. */
  signatureImage?: string;
}

export interface NewCard extends ShownCard {
  uuid: string;
  /** Whether this is the user's first copy of the card. */
  isNewCardTemplate: boolean;
  isGhost?: boolean;
}

/** One copy of a card. */
export interface Card extends ShownCard {
  uuid: string;
  /** Id of the current owner. Absent if no one owns the card, and in some responses. */
  userId?: number;
  status: ItemStatus;
  ethStatus: EthStatus;
  /** Bonus of the current level, as a fraction. */
  levelBonus: number;
  isMarketList: boolean;
  /** Id of the listing. Only present while the card is listed. */
  marketId?: number;
  /** Whether the owner offers the card for trade. */
  isTradeList: boolean;
  active?: boolean;
  /** Whether the user has no other copy of the card. Only sent for new cards and for QR codes. */
  isNewCardTemplate?: boolean;
  stickers?: AppliedSticker[];
  history?: CardHistoryEntry[];
  type: string;
  isGhost?: boolean;
  ethTransactions?: unknown;
}

/** The digital card that belongs to the QR code on a physical card. */
export interface QRCodeResult {
  card: Card;
  /** The app can load the whole template by its `uuid`. */
  cardTemplate: { uuid: string };
}
