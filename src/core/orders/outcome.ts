import type { Done, NOT_DONE } from './finding';
import type { PendingOrder } from './pendingOrders';

export interface Success<Data, Snapshot> extends Done<Data> {
  snapshot: Snapshot;
}

export interface Failure {
  reason: string;
  isRefused?: boolean;
}

/**
 * How an order went.
 * - 'pending': the service may still process it, or can't be asked.
 * - 'not done': it had no effect, and can't arrive anymore.
 * - 'unclear': the app can't find out.
 */
export type Outcome<Data, Snapshot> =
  Success<Data, Snapshot> | Failure | 'pending' | typeof NOT_DONE | 'unclear';

/** The result of one press of a button that sends an order. */
export interface Attempt<Data, Snapshot> {
  outcome: Outcome<Data, Snapshot>;
  /** The order that the outcome belongs to, as saved on the phone. Absent if no order was sent. */
  pendingOrder?: PendingOrder<Snapshot>;
  /** The outcome is that of an earlier order, and nothing new was sent. */
  isEarlier?: boolean;
}

export const isSuccess = <Data, Snapshot>(
  outcome: Outcome<Data, Snapshot>,
): outcome is Success<Data, Snapshot> => typeof outcome === 'object' && 'data' in outcome;
