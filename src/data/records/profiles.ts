import type { Amount } from './amount';
import type { Card } from './cards';
import type { ShownSticker } from './stickers';
import type { ProfileUser, RankedUser } from './users';

/** One row of a collection leaderboard. */
export interface LeaderboardListEntry {
  /** From 1, unique in its board. */
  rank: number;
  user: RankedUser;
  /** Shown times 10. */
  score?: number;
  /** Items held. */
  cardCount?: number;
  /** Things collected, out of `totalEntities`. */
  entityCount: number;
  /** Never 0. */
  totalEntities: number;
}

export interface UserWithFollowers {
  user: ProfileUser;
  followers: {
    /** Set when the asking user follows this one. */
    followingUserId?: Amount;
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
  properties: { circuit?: { name: string } };
}

export interface ShowcaseSticker extends ShownSticker {
  isMarketList: boolean;
}

/** A shelf of items that a user shows; the main one holds all of them. */
export interface Showcase {
  id: number;
  /** Their templates may be left out. */
  cards?: Card[];
  stickers: ShowcaseSticker[];
}
