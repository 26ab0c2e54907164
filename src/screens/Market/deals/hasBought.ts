import { lostOrders } from '@/core/slices/lostOrders';
import { MINUTE } from '@/platform/time';
import type { MarketItem } from '@/routes/market';
import { itemIdOf, itemKeyOf } from '../itemTemplate';

/** Begins the names of all purchases. Each notes the item. */
export const PURCHASE = 'buy listing';

/**
 * Whether this phone has bought the item at its price, or still may have: then no offer for it was accepted. `at`: when
 * the offer was sent or withdrawn, on a screen that may be some minutes old. What was bought before has been sold again.
 */
export const hasBought = async (userId: number, item: MarketItem, at: number): Promise<boolean> =>
  itemIdOf(item) > 0 && lostOrders.mayBePaid(`${userId}: ${PURCHASE}`, itemKeyOf(item), at - 5 * MINUTE);
