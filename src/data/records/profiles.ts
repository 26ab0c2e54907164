import type { Amount } from './amount';
import type { Card } from './cards';
import type { ShownSticker } from './stickers';
import type { ProfileUser, RankedUser } from './users';

/** A row of a leaderboard for collectors: that of a category, or of a single collection. */
export interface LeaderboardListEntry {
  /** From 1. No two rows of a leaderboard have the same rank. */
  rank: number;
  user: RankedUser;
  /** Most screens show the score times 10. */
  score?: number;
  /** Number of items that the user owns, including duplicates. */
  cardCount?: number;
  /** Number of different items that the user owns, out of `totalEntities`. */
  entityCount: number;
  /** Always above 0. */
  totalEntities: number;
}

export interface UserWithFollowers {
  user: ProfileUser;
  followers: {
    /** Id of `user`. Only present if the requesting user follows them. */
    followingUserId?: Amount;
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
  /** `circuit` is only present in the group 'zarn', the game's badges. */
  properties: { circuit?: { name: string } };
}

export interface ShowcaseSticker extends ShownSticker {
  isMarketList: boolean;
}

/** A shelf of items on a user's profile. The app only shows the main shelf. */
export interface Showcase {
  id: number;
  cards?: Card[];
  stickers: ShowcaseSticker[];
}
