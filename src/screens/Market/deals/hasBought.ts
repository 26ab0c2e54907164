import { pendingOrders } from '@/core/orders/pendingOrders';
import { MINUTE } from '@/platform/time';
import type { MarketItem } from '@/routes/market';
import { itemIdOf, itemKeyOf } from '../itemTemplate';

/** The beginning of all purchases' names. Their snapshot is the item's key. */
export const PURCHASE = 'buy listing';

/**
 * Whether the user has bought the item at its price on this phone, or may have: then the seller hasn't accepted an offer
 * for it. Ignores purchases from more than five minutes before `at`, when the offer was sent or withdrawn: the user has
 * sold the item again since. (The screen may have been open for some minutes.)
 */
export const hasBought = async (userId: number, item: MarketItem, at: number): Promise<boolean> =>
  itemIdOf(item) > 0 && pendingOrders.mayBePaid(`${userId}: ${PURCHASE}`, itemKeyOf(item), at - 5 * MINUTE);
