import { pendingOrders } from '@/core/orders/pendingOrders';
import { MINUTE } from '@/platform/time';
import type { MarketItem } from '@/routes/market';
import { itemIdOf, itemKeyOf } from '../itemTemplate';

/** The names of all orders that buy a listing begin with this, so that `hasBought` can find them. */
export const PURCHASE = 'buy listing';

/**
 * Whether the user may have bought the item at its price, on this phone and since five minutes before `at`. If so,
 * owning the item doesn't mean that the seller accepted the user's offer.
 */
export const hasBought = async (userId: number, item: MarketItem, at: number): Promise<boolean> =>
  itemIdOf(item) > 0 && pendingOrders.mayBePaid(`${userId}: ${PURCHASE}`, itemKeyOf(item), at - 5 * MINUTE);
