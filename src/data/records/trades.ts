import type { Amount } from './amount';
import type { ShownCard } from './cards';
import type { Image } from './images';

/** A card in a trade. It has a `cardTemplateId`, a `cardTemplate` or both. */
export type TradeCard = Omit<ShownCard, 'cardTemplateId'> & { cardTemplateId?: number };

/** A sticker in a trade, with only part of its template. `useStickerDesign` loads the rest. */
export interface TradeSticker {
  id: number;
  stickerTemplate: { id: number; properties?: { season: Amount }; images?: Image[] };
  rating: number;
  mintBatch: string;
  mintNumber: number;
}

export interface TradePack {
  id: number;
  packTemplate: { id: number; images: Image[] };
}

/** One of the two users in a trade, with the items that this user gives. */
export interface TradeParty {
  /** `id` and `userId` are both the user's id. */
  id: number;
  userId: number;
  username: string;
  avatar: string;
  group?: number;
  cards: TradeCard[];
  stickers: TradeSticker[];
  packs: TradePack[];
  /** Nuvcoins that this user gives. */
  tradeBalance: number;
  count: number;
}

/** An offer to trade items, or a transfer request: a user who has a physical card asks for its digital card. */
export interface Trade {
  id: number;
  status: 'open' | 'accepted' | 'declined' | 'cancelled';
  offeredBy: number;
  transfer: boolean;
  /** In an offer, the user who made it. In a transfer request, either of the two. */
  user1: TradeParty;
  user2: TradeParty;
  created: string;
  updated: string;
}

export interface TradesPage {
  trades: Trade[];
  /** Number of trades on this page. */
  count: number;
  total: number;
}

/** An item in a new offer, from either side: the service knows who owns it. */
export interface TradeEntity {
  type: 'card' | 'sticker' | 'pack';
  id: number;
}

export interface ChatMessage {
  /** Id that the app gave the message. May be empty. */
  _id?: string;
  text: string;
  /** Milliseconds since 1970. */
  createdAt: Amount;
  user?: { id: Amount; username: string; avatar: string; group?: number };
}
