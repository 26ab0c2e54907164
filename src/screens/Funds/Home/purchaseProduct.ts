import { addNotification } from '@/core/notices/slice';
import type { AppAction } from '@/network/types';
import type { StoreProduct } from './slice';

/** The way to the platform's till isn't built yet: says so, and charges nothing. */
export const purchaseProduct = (_product: Pick<StoreProduct, 'identifier' | 'cost'>): AppAction =>
  addNotification({
    title: 'Purchase cancelled',
    subtitle: 'Purchases through the store are not available yet. You have not been charged.',
  });
