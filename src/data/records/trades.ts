import type { Amount } from './amount';
import type { ShownCard } from './cards';
import type { Image } from './images';

/** It names its template, or brings it along. */
export type TradeCard = Omit<ShownCard, 'cardTemplateId'> & { cardTemplateId?: number };

/** Of a sticker's template a trade tells no more; the whole one comes with the owner's copies. */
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

/** One side of a trade, with what it gives. */
export interface TradeParty {
  /** The user's id, under both names. */
  id: number;
  userId: number;
  username: string;
  avatar: string;
  group?: number;
  cards: TradeCard[];
  stickers: TradeSticker[];
  packs: TradePack[];
  tradeBalance: number;
  /** Items. */
  count: number;
}

/** An offer, or a request to hand over a physical card's digital twin. */
export interface Trade {
  id: number;
  status: 'open' | 'accepted' | 'declined' | 'cancelled';
  /** The maker's user id. */
  offeredBy: number;
  /** A transfer request. */
  transfer: boolean;
  /** In an offer the maker; in a request either may be. */
  user1: TradeParty;
  user2: TradeParty;
  created: string;
  updated: string;
}

export interface TradesPage {
  trades: Trade[];
  /** Trades on this page. */
  count: number;
  /** Trades on all pages. */
  total: number;
}

/** An item of an offer; its owner tells the side. */
export interface TradeEntity {
  type: 'card' | 'sticker' | 'pack';
  id: number;
}

/** An entry of a chat room. */
export interface ChatMessage {
  /** Made by the app; may be empty. */
  _id?: string;
  text: string;
  /** Milliseconds since 1970. */
  createdAt: Amount;
  user?: { id: Amount; username: string; avatar: string; group?: number };
}
