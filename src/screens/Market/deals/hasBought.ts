import { lostOrders } from '@/core/slices/lostOrders';
import type { MarketItem } from '@/routes/market';
import { itemIdOf, itemKeyOf } from '../itemTemplate';

/** Begins the names of all purchases. Each notes the item. */
export const PURCHASE = 'buy listing';

/** Whether this phone has bought the item at its price, or still may have: then no offer for it was accepted. */
export const hasBought = async (userId: number, item: MarketItem): Promise<boolean> =>
  itemIdOf(item) > 0 && lostOrders.mayBeDone(`${userId}: ${PURCHASE}`, itemKeyOf(item));
