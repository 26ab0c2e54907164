import { pendingOrders } from '@/core/orders/pendingOrders';
import { MINUTE } from '@/platform/time';
import type { MarketItem } from '@/routes/market';
import { itemIdOf, itemKeyOf } from '../itemTemplate';

/** All orders that buy a listing have a name that begins with this, and `itemKeyOf(item)` as their `snapshot`. */
export const PURCHASE = 'buy listing';

/**
 * Whether the user may have bought the item at its price on this phone. If so, owning it doesn't mean that the seller
 * has accepted the user's offer. `at`: when the offer was sent or withdrawn. Purchases from more than five minutes
 * before that don't count: the user has probably sold the item since.
 */
export const hasBought = async (userId: number, item: MarketItem, at: number): Promise<boolean> =>
  itemIdOf(item) > 0 && pendingOrders.mayBePaid(`${userId}: ${PURCHASE}`, itemKeyOf(item), at - 5 * MINUTE);
