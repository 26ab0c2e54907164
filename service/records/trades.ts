import type { Card } from './cards';
import type { Pack } from './packs';
import type { Sticker } from './stickers';
import type { User } from './users';

export type * from '@/data/records/trades';

/** One side of a trade, with the items that this user gives. */
export interface TradeParty {
  /** `id` and `userId` are both the user's id. */
  id: number;
  userId: number;
  username: string;
  avatar: string;
  group: number;
  cards: Card[];
  stickers: Sticker[];
  packs: Pack[];
  /** Nuvcoins that this user gives. Always 0 in this service. */
  tradeBalance: number;
  /** Number of items. */
  count: number;
}

/** An offer to trade items, or a transfer request: a user who has a physical card asks for its digital card. */
export interface Trade {
  id: number;
  status: 'open' | 'accepted' | 'declined' | 'cancelled';
  /** Id of the user who made the offer or request. */
  offeredBy: number;
  /** Whether this is a request for a physical card's digital twin, instead of an offer. */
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
  /** Number of trades on all pages. */
  total: number;
}

export interface ChatMessage {
  /** Id that the app has given the message. May be empty. */
  _id: string;
  text: string;
  /** Milliseconds since 1970, as a number or as text. */
  createdAt: number | string;
  user: Pick<User, 'id' | 'username' | 'avatar' | 'group'>;
}
