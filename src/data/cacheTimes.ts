import { MINUTE, SECOND } from '@/platform/time';

/**
 * For each kind of data: how long it stays cached after its last screen has closed (`gcTime`), and after what time a
 * screen refetches it (`staleTime`). Queries without these use TanStack Query's defaults.
 */
export const CACHE_TIMES = {
  /**
   * Data that only Nuvra changes (categories, players, packs in the store), or that the app refetches after changes.
   */
  catalogue: { gcTime: 50 * MINUTE, staleTime: 60 * MINUTE },
  collections: { gcTime: 30 * MINUTE, staleTime: 5 * MINUTE },
  templates: { gcTime: 10 * MINUTE, staleTime: 5 * MINUTE },
  /** A single card or sticker. */
  item: { gcTime: 10 * MINUTE, staleTime: 4 * MINUTE },
  /** What a user owns: progress in collections, packs, open trades. */
  progress: { gcTime: 10 * MINUTE, staleTime: 1 * MINUTE },
  /** Data that is often needed twice within seconds, such as by a prefetch and its screen. One request is enough. */
  start: { staleTime: 10 * SECOND },
  /** Items that the user can craft with, and running crafts. */
  stock: { gcTime: 30 * SECOND, staleTime: 1 * MINUTE },
} as const;
