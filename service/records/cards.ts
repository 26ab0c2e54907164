import type { CardHistoryEntry, EthStatus, ItemStatus } from '@/data/records/cards';
import type { CardTemplate } from './cardTemplates';
import type { ImageSizes } from './images';
import type { Relic } from './relics';
import type { StickerTemplate } from './stickers';

export type * from '@/data/records/cards';

/** A sticker put on a card. */
export interface AppliedSticker {
  id: number;
  cardId: number;
  slot: number;
  stickerTemplate: StickerTemplate;
}

/** One owned card. */
export interface Card {
  id: number;
  uuid: string;
  /** The present owner; absent when nobody owns it. */
  userId?: number;
  /** What tells a card from a sticker. */
  cardTemplateId: number;
  /** Not in every answer: it can be loaded by `cardTemplateId`. */
  cardTemplate?: CardTemplate;
  status: ItemStatus;
  ethStatus: EthStatus;
  /** Letter and number are shown joined: A57. Batch A and low numbers are the best mints. */
  mintBatch: string;
  mintNumber: number;
  /** Shown times 10; 0 or absent: none. */
  rating?: number;
  /** 1 to 5; absent counts as 1. */
  level?: number;
  /** A fraction. */
  levelBonus: number;
  signatureImage?: string;
  isMarketList: boolean;
  marketId?: number;
  /** Offered for trade. */
  isTradeList: boolean;
  active: boolean;
  /** In opened contents and QR answers: the user had no card of this template before. */
  isNewCardTemplate?: boolean;
  images?: ImageSizes;
  /** Address of one bitmap for every size; counts only without `images`. */
  render?: string;
  relic?: Relic;
  stickers?: AppliedSticker[];
  history: CardHistoryEntry[];
  type: string;
  isGhost: boolean;
  ethTransactions?: unknown[];
}

/** What a physical card's code stands for. */
export interface QRCodeResult {
  card: Card;
  cardTemplate: CardTemplate;
}
