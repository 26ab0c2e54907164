import type { Card } from './cards';
import type { Sticker } from './stickers';
import type { User } from './users';

/** A row of a collection leaderboard. */
export interface LeaderboardListEntry {
  /** From 1. No two rows of a leaderboard have the same rank. */
  rank: number;
  user: User;
  /** The app shows the score times 10. */
  score: number;
  /** Number of items that the user owns, including duplicates. */
  cardCount: number;
  /** Number of different items that the user owns, out of `totalEntities`. */
  entityCount: number;
  /** Number of items in the collection. Always above 0. */
  totalEntities: number;
}

export interface UserWithFollowers {
  user: User;
  followers: {
    /** Id of `user`. Only present if the requesting user follows them. */
    followingUserId?: number;
    /** Id of `user`. Only present if they follow the requesting user. */
    followedBackByUserId?: number;
  };
}

export interface Badge {
  /** Id of the earned badge. Absent if the user hasn't earned it. A badge earned several times has several entries. */
  id?: number;
  /** Id of the kind of badge. */
  badgeId: number;
  name: string;
  description: string;
  /** Path on the CDN. */
  icon: string;
  /** The tab in which the app shows the badge. 'zarn' is the game's. */
  group: string;
  /** Name of the badge's tier, with "_" between words: 'solid_gold'. */
  tier: string;
  created: string;
  /** `circuit` is only present if `group` is 'zarn', for the game's badges. */
  properties?: { circuit?: { name: string } };
}

/** A shelf: items that a user shows on their profile. The main shelf has the items of all the others. */
export interface Showcase {
  id: number;
  /** `cardTemplate` may be absent. */
  cards: Card[];
  stickers: Sticker[];
}
