import { type Ask, isInconclusive, keepReplies } from '@/core/slices/ask';
import { logError } from '@/platform/log';
import { Conflict, NOT_DONE, UNKNOWN } from './finding';
import type { Order } from './order';
import type { Attempt, Outcome } from './outcome';
import { type OrderKey, type PendingOrder, pendingOrders } from './pendingOrders';
import { MAX_TIME_LEFT } from './waitingTimes';

/** Checks the last order with this name if its outcome is still unknown. Returns undefined if a new one can be sent. */
export async function reconcileLastOrder<Data, Snapshot>(
  order: Order<Data, Snapshot>,
  ask: Ask,
  key: OrderKey,
): Promise<Attempt<Data, Snapshot> | undefined> {
  const pendingOrder = await pendingOrders.find<Snapshot>(key);
  if (!pendingOrder) return undefined;
  const outcome = await reconcileOrder(order, ask, key, pendingOrder);
  return outcome === NOT_DONE ? undefined : { outcome, pendingOrder, isEarlier: true };
}

export async function reconcileOrder<Data, Snapshot>(
  order: Order<Data, Snapshot>,
  ask: Ask,
  key: OrderKey,
  pendingOrder: PendingOrder<Snapshot>,
  isRefused = false,
): Promise<Outcome<Data, Snapshot>> {
  const { note: snapshot, openUntil } = pendingOrder;
  const timeLeft = openUntil - Date.now();
  const mayStillArrive = timeLeft > 0 && timeLeft < MAX_TIME_LEFT;

  const { ask: askAndKeep, replies } = keepReplies(ask);
  const finding = await order.reconcile(askAndKeep, snapshot, isRefused).catch((error) => {
    // For example, a response lacks a promised field, or an older version of the app has saved a different snapshot.
    logError(`Couldn't reconcile the order "${order.kind}"`, error);
    return UNKNOWN;
  });

  if (finding instanceof Conflict) return { reason: finding.reason };
  if (typeof finding === 'object') {
    const isCertain = !order.reconcilesByPayment || !(await pendingOrders.hasTwin(key, pendingOrder));
    if (isCertain) return { data: finding.data, snapshot };
  }
  if (mayStillArrive) return 'pending';
  if (finding === NOT_DONE) return NOT_DONE;
  return replies.some(isInconclusive) ? 'pending' : 'unclear';
}
