import { MINUTE, SECOND } from '@/platform/time';
/**
 * How long an answer stays after its last screen has gone (`gcTime`), and from what age on it is asked for
 * again (`staleTime`). Reads that name none follow the cache's own defaults.
 */
export const CACHE_TIMES = {
  /** What the service's makers change: categories, players, packs on sale. */
  catalogue: { gcTime: 50 * MINUTE, staleTime: 60 * MINUTE },
  collections: { gcTime: 30 * MINUTE, staleTime: 5 * MINUTE },
  templates: { gcTime: 10 * MINUTE, staleTime: 5 * MINUTE },
  /** One owned card or sticker. */
  item: { gcTime: 10 * MINUTE, staleTime: 4 * MINUTE },
  /** What a user has of a collection. */
  progress: { gcTime: 10 * MINUTE, staleTime: 1 * MINUTE },
  /** What is read ahead, or by one screen after another: whoever shows it a moment later needn't ask again. */
  start: { staleTime: 10 * SECOND },
  /** What crafting can use right now. */
  stock: { gcTime: 30 * SECOND, staleTime: 1 * MINUTE },
} as const;
