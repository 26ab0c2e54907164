import type { Image } from './images';

export type * from '@/data/records/collections';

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
  count: number;
  total: number;
  /** On the collection's leaderboard; 0: none. */
  rank: number;
  /** Shown times 10. */
  score: number;
}
