import { type Attempt, isSuccess } from './outcome';
import { type OrderKey, pendingOrders } from './pendingOrders';

/** Deletes the saved order, unless it is pending. Returns false if its outcome has already been reported. */
export async function settleOrder(
  key: OrderKey,
  { outcome, pendingOrder }: Attempt<unknown, unknown>,
): Promise<boolean> {
  if (!pendingOrder) return true;
  if (outcome === 'pending') return pendingOrders.has(key, pendingOrder);
  return pendingOrders.remove(key, pendingOrder, outcome === 'unclear' || isSuccess(outcome));
}
