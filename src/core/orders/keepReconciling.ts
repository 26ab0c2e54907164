import { askThrough } from '@/core/slices/ask';
import { apiRequest } from '@/network/apiRequest';
import { recordServerChange } from '@/network/serverChanges';
import { onServiceRecovered } from '@/network/serviceRecovery';
import type { Thunk } from '@/network/types';
import type { Order } from './order';
import { type OrderKey, type PendingOrder, pendingOrders } from './pendingOrders';
import { reconcileOrder } from './reconcileOrder';
import { reportLateOutcome } from './reportOutcome';
import { settleOrder } from './settleOrder';
import { FIRST_PAUSE } from './waitingTimes';

/** The latest background check of each order. Removing an entry stops the check. */
const checks = new Map<OrderKey, symbol>();

export const stopReconciling = (key: OrderKey) => checks.delete(key);

export const keepReconciling =
  <Data, Snapshot>(
    order: Order<Data, Snapshot>,
    key: OrderKey,
    pendingOrder: PendingOrder<Snapshot>,
  ): Thunk =>
  async (dispatch, getState) => {
    const { endedSessions } = getState().auth;
    const ask = askThrough({ request: apiRequest }, dispatch);
    const check = Symbol(key);
    checks.set(key, check);
    const isStopped = () => checks.get(key) !== check || getState().auth.endedSessions !== endedSessions;

    for (let pause = FIRST_PAUSE; ; pause *= 2) {
      const timeLeft = pendingOrder.openUntil - Date.now();
      await serviceRecoveryOr(timeLeft > 0 ? Math.min(pause, timeLeft) : pause);
      if (!(await pendingOrders.has(key, pendingOrder)) || isStopped()) return;
      const outcome = await reconcileOrder(order, ask, key, pendingOrder);
      if (isStopped()) return;
      if (outcome === 'pending') continue;
      // Other responses that arrive now may be from before the order. Have those requests sent again.
      recordServerChange();
      if (await settleOrder(key, { outcome, pendingOrder })) dispatch(reportLateOutcome(order, outcome));
      return;
    }
  };

const serviceRecoveryOr = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      stopListening();
      clearTimeout(timer);
      resolve();
    };
    const stopListening = onServiceRecovered(end);
    const timer = setTimeout(end, milliseconds);
  });
