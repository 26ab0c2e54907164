import type { Image } from './images';

export type * from '@/data/records/collections';

export interface Collection {
  id: number;
  name: string;
  /** Whether the cards also exist in print. */
  physical: boolean;
  /** Whether the app writes the name in the font of Nuvra's partner Zuq. */
  zuq: boolean;
  /** Whether the app divides the collection into sections, one for each treatment (card design). */
  groupTreatments: boolean;
  /**
   * Name of the cards' tier, if they all have the same one. The app never divides 'Team Tier' and 'Streamers' into
   * sections.
   */
  tiers?: string;
  /** Determines the group in which the app lists the collection. */
  properties: { types: string[]; tiers: string[] };
  images: Image[];
}

/** A user's progress in a collection. */
export interface UserCollection {
  collection: Collection;
  /** Number of templates of which the user owns an item. */
  count: number;
  /** Number of templates in the collection. */
  total: number;
  /** The user's rank on the collection's leaderboard. 0 means that they aren't on it. */
  rank: number;
  /** The app shows the score times 10. */
  score: number;
}
