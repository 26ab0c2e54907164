import { askThrough } from '@/core/slices/ask';
import { apiRequest } from '@/network/apiRequest';
import { recordServerChange } from '@/network/serverChanges';
import type { Thunk } from '@/network/types';
import { executeOrder } from './executeOrder';
import { keepReconciling, stopReconciling } from './keepReconciling';
import type { Order } from './order';
import type { OrderKey } from './pendingOrders';
import { reconcileLastOrder } from './reconcileOrder';
import { reportOutcome } from './reportOutcome';
import { settleOrder } from './settleOrder';

/**
 * Sends a request that must take effect only once, such as a purchase. (The service has no idempotency keys.)
 *
 * 1. `reconcileLastOrder`: if the outcome of the last order with this name is unknown, check that one. Send a new order
 *    only if the last one had no effect.
 * 2. `executeOrder`: save what is needed to recognize the order later, then send it.
 * 3. `settleOrder`: delete the saved order, unless it is pending. Only the press or check that does this reports the
 *    outcome, so the user is told once.
 * 4. `reportOutcome`: refetch items and coins, and tell the user how it went.
 * 5. `keepReconciling`: if the order is pending, keep checking while the app runs, then settle and report. After a
 *    restart, the next press does that (step 1).
 */
export const sendOrder =
  <Data = undefined, Snapshot = undefined>(order: Order<Data, Snapshot>): Thunk =>
  async (dispatch, getState) => {
    const key: OrderKey = `${getState().auth.user?.id ?? 0}: ${order.name}`;
    const ask = askThrough({ request: apiRequest }, dispatch);

    // Show the whole order as loading, not only its requests: between them, the user could send it again.
    dispatch(order.slice.incrementLoading());
    // Stop the background check of the last order: the code below checks it, and reports the outcome to the waiting
    // screen.
    stopReconciling(key);
    const attempt = (await reconcileLastOrder(order, ask, key)) ?? (await executeOrder(order, ask, key));
    // Other responses that arrive now may be from before the order. Have those requests sent again.
    recordServerChange();
    const isReported = !(await settleOrder(key, attempt));
    dispatch(order.slice.decrementLoading());

    dispatch(reportOutcome(order, attempt, isReported));
    const { outcome, pendingOrder } = attempt;
    if (outcome === 'pending' && pendingOrder && !isReported) {
      dispatch(keepReconciling(order, key, pendingOrder));
    }
  };
