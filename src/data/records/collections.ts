import type { Image } from './images';

export interface Collection {
  id: number;
  name: string;
  /** Whether the cards also exist in print. */
  physical: boolean;
  /** Whether the app writes the name in the font of Nuvra's partner Zuq. */
  zuq: boolean;
  /** Whether the app may divide the collection into sections, by card design (`Treatment`). */
  groupTreatments: boolean;
  /**
   * Name of the cards' tier, if all have the same one. Collections with 'Team Tier' or 'Streamers' aren't divided into
   * sections.
   */
  tiers?: string;
  /** Used to choose the group in which the app lists the collection. */
  properties: { types: string[]; tiers: string[] };
  images: Image[];
}

export interface UserCollection {
  collection: Collection;
  /** Number of templates of which the user owns an item. */
  count?: number;
  total?: number;
  /** The user's rank on the collection's leaderboard. 0 means that they aren't on it. */
  rank?: number;
  /** The app shows the score times 10. */
  score?: number;
}

export interface OwnedCardIds {
  cardTemplateId: number;
  cardIds: number[];
}

export interface OwnedStickerIds {
  stickerTemplateId: number;
  stickerIds: number[];
}

/** A user's progress in collecting one player's cards of a season. */
export interface PlayerSummary {
  playerId: number;
  /** Number of templates of which the user owns a card. */
  count: number;
  total: number;
  minRating: number;
  maxRating: number;
}

/** Price of a card's next level, in each coin that is accepted. Empty if the card can't be leveled up now. */
export interface UpgradeLevelCosts {
  deruduvi?: number;
  silvercoins?: number;
}
