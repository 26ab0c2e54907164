import { type Attempt, isSuccess } from './outcome';
import { type OrderKey, pendingOrders } from './pendingOrders';

/**
 * Deletes what was saved for an order, unless it is pending. Returns false if another press or check has already done
 * so: then the user has been told.
 */
export async function settleOrder(
  key: OrderKey,
  { outcome, pendingOrder }: Attempt<unknown, unknown>,
): Promise<boolean> {
  if (!pendingOrder) return true;
  if (outcome === 'pending') return pendingOrders.has(key, pendingOrder);
  return pendingOrders.remove(key, pendingOrder, outcome === 'unclear' || isSuccess(outcome));
}
