import type { CardTemplate } from './cardTemplates';
import type { ImageSizes } from './images';
import type { Relic } from './relics';
import type { StickerTemplate } from './stickers';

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
  /** A price, or the new level. */
  value?: number;
  costType?: string;
  /** Transaction hash. */
  ethTransaction?: string;
  created: string;
}

/** A sticker put on a card. */
export interface AppliedSticker {
  id: number;
  cardId: number;
  slot: number;
  stickerTemplate: StickerTemplate;
}

/** What every answer with cards tells of one: enough to show it. */
export interface ShownCard {
  id: number;
  /** What tells a card from a sticker. */
  cardTemplateId: number;
  /** Not in every answer: it can be loaded by `cardTemplateId`. */
  cardTemplate?: CardTemplate;
  /** Letter and number are shown joined: A57. Batch A and low numbers are the best mints. */
  mintBatch: string;
  mintNumber: number;
  /** Shown times 10; 0 or absent: none. */
  rating?: number;
  uuid?: string;
  /** 1 to 5; absent counts as 1. */
  level?: number;
  images?: ImageSizes;
  /** Address of one bitmap for every size; counts only without `images`. */
  render?: string;
  relic?: Relic;
  signatureImage?: string;
}

/** A card that has just come out of a pack or a craft. */
export interface NewCard extends ShownCard {
  uuid: string;
  /** The user had no card of this template before. */
  isNewCardTemplate: boolean;
  isGhost?: boolean;
}

/** One owned card. */
export interface Card extends ShownCard {
  uuid: string;
  /** The present owner. Absent when nobody owns it, and also when the answer doesn't tell. */
  userId?: number;
  status: ItemStatus;
  ethStatus: EthStatus;
  /** A fraction. */
  levelBonus: number;
  isMarketList: boolean;
  marketId?: number;
  /** Offered for trade. */
  isTradeList: boolean;
  active?: boolean;
  /** In QR answers: the user had no card of this template before. */
  isNewCardTemplate?: boolean;
  stickers?: AppliedSticker[];
  history?: CardHistoryEntry[];
  type: string;
  isGhost?: boolean;
  ethTransactions?: unknown;
}

/** What a physical card's code stands for. */
export interface QRCodeResult {
  card: Card;
  /** The whole template can be loaded by this. */
  cardTemplate: { uuid: string };
}
