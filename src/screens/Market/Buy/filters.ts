import type { MarketItemType } from '@/data/records';

/** What of the market is shown, and in which order. */
export interface MarketFilters {
  type: MarketItemType;
  categoryId: number;
  /** As the app keeps it. */
  season?: string | number;
  /** By the lowest price. */
  price: 'asc' | 'desc';
  /** Only what the user has none of. */
  need?: boolean;
}
