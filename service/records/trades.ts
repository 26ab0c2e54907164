import type { Card } from './cards';
import type { Pack } from './packs';
import type { Sticker } from './stickers';
import type { User } from './users';

export type * from '@/data/records/trades';

/** One side of a trade, with what it gives. */
export interface TradeParty {
  /** The user's id, under both names. */
  id: number;
  userId: number;
  username: string;
  avatar: string;
  group: number;
  cards: Card[];
  stickers: Sticker[];
  packs: Pack[];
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

/** An entry of a chat room. */
export interface ChatMessage {
  /** Made by the app; may be empty. */
  _id: string;
  text: string;
  /** Milliseconds since 1970, as a number or its digits. */
  createdAt: number | string;
  user: Pick<User, 'id' | 'username' | 'avatar' | 'group'>;
}
