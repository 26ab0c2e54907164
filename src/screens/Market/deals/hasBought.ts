import { pendingOrders } from '@/core/orders/pendingOrders';
import { MINUTE } from '@/platform/time';
import type { MarketItem } from '@/routes/market';
import { itemIdOf, itemKeyOf } from '../itemTemplate';

/** The names of all orders that buy a listing begin with this, so that `hasBought` can find them. */
export const PURCHASE = 'buy listing';

/**
 * Whether the user may own an item because they bought it at its price on this phone, not because the seller
 * accepted their offer. Ignores purchases from over five minutes before `at`, when the offer was sent or withdrawn.
 */
export const hasBought = async (userId: number, item: MarketItem, at: number): Promise<boolean> =>
  itemIdOf(item) > 0 && pendingOrders.mayBePaid(`${userId}: ${PURCHASE}`, itemKeyOf(item), at - 5 * MINUTE);
