import type { MarketItemType } from '@/data/records';

export interface MarketFilters {
  type: MarketItemType;
  categoryId: number;
  /** The season's year or name, as stored in the `app` slice. */
  season?: string | number;
  /** Sort order by price: lowest ('asc') or highest ('desc') first. */
  price: 'asc' | 'desc';
  /** Show only cards, stickers or packs of which the user has no copy. */
  need?: boolean;
}
