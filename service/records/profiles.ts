import type { Card } from './cards';
import type { Sticker } from './stickers';
import type { User } from './users';

/** One row of a collection leaderboard. */
export interface LeaderboardListEntry {
  /** From 1, unique in its board. */
  rank: number;
  user: User;
  /** Shown times 10. */
  score: number;
  /** Items held. */
  cardCount: number;
  /** Things collected, out of `totalEntities`. */
  entityCount: number;
  /** Never 0. */
  totalEntities: number;
}

export interface UserWithFollowers {
  user: User;
  followers: {
    /** Set when the asking user follows this one. */
    followingUserId?: number;
    /** Set when this user follows back. */
    followedBackByUserId?: number;
  };
}

export interface Badge {
  /** The earned one; absent: not earned. A badge earned several times has as many entries. */
  id?: number;
  badgeId: number;
  name: string;
  description: string;
  icon: string;
  /** Shown as a tab; 'zarn' holds the game's. */
  group: string;
  /** Words joined by "_". */
  tier: string;
  created: string;
  /** In the group 'zarn'. */
  properties?: { circuit?: { name: string } };
}

/** A shelf of items that a user shows; the main one holds all of them. */
export interface Showcase {
  id: number;
  /** Their templates may be left out. */
  cards: Card[];
  stickers: Sticker[];
}
