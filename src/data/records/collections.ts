import type { Image } from './images';

export interface Collection {
  id: number;
  name: string;
  physical: boolean;
  /** Its name is written in the partner's font. */
  zuq: boolean;
  /** The grid is cut into sections by treatment. */
  groupTreatments: boolean;
  tiers?: string;
  properties: { types: string[]; tiers: string[] };
  images: Image[];
}

/** A user's progress in a collection. */
export interface UserCollection {
  collection: Collection;
  /** Templates owned, and templates in it. */
  count?: number;
  total?: number;
  /** On the collection's leaderboard; 0: none. */
  rank?: number;
  /** Shown times 10. */
  score?: number;
}

/** The user's cards of one template. */
export interface OwnedCardIds {
  cardTemplateId: number;
  cardIds: number[];
}

/** The user's stickers of one template. */
export interface OwnedStickerIds {
  stickerTemplateId: number;
  stickerIds: number[];
}

/** The user's cards of one player in a season. */
export interface PlayerSummary {
  playerId: number;
  count: number;
  /** Cards of the player that exist. */
  total: number;
  minRating: number;
  maxRating: number;
}

/** The price of a card's next level, by coin; empty when it can't be levelled now. */
export interface UpgradeLevelCosts {
  deruduvi?: number;
  silvercoins?: number;
}
