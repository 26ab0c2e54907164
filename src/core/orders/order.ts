import type { Ask, Question } from '@/core/slices/ask';
import type { Amount, CostType } from '@/data/records';
import type { AppAction } from '@/network/types';
import type { Conflict, Finding } from './finding';
import type { OrderKind } from './kinds';

/**
 * The screen's loading state while an order is running. The screen must disable its button for that time, because a
 * second press could send the order twice.
 */
export interface OrderingSlice {
  incrementLoading: () => AppAction;
  decrementLoading: () => AppAction;
}

/**
 * How the app found out late that an order has gone through.
 * - 'later': by a check in the background, so the user may be on any screen by now.
 * - 'earlier': when the user pressed the button again. That press sent no new order.
 */
export type Found = 'later' | 'earlier';

export interface Payment {
  costType: CostType;
  price: Amount;
}

/** A request that must take effect only once, such as a purchase. `sendOrder` sends it. */
export interface Order<Data = undefined, Snapshot = undefined> {
  slice: OrderingSlice;
  kind: OrderKind;
  /**
   * Identifies the order, such as 'pack 12'. While it is pending, no other order with this name is sent. So keep values
   * that the user may change, such as a price, out of the name, or the old order could arrive late and overwrite the
   * new one. (Only `changeRosters` may include them: it then sends the latest choice again.) Don't change the names:
   * installed apps have saved orders under them.
   */
  name: string;
  /**
   * What `reconcile` and `onDone` need to know about the time before the order, or a function that requests it. If that
   * returns undefined, nothing is sent. The snapshot is saved on the phone, so use plain JSON without private data.
   * Don't change its shape: after an update, the app reads the snapshots that the old version has saved.
   */
  snapshot?: Snapshot | ((ask: Ask) => Promise<Snapshot | Conflict | undefined>);
  request: Question;
  /**
   * Checks whether the order has taken effect. `isRefused`: the service has just refused it. If so, and this returns
   * `NOT_DONE` or `UNKNOWN`, the user sees the service's reason.
   */
  reconcile: (ask: Ask, snapshot: Snapshot, isRefused: boolean) => Promise<Finding<Data>>;
  /** Call `reconcile` after a refusal too: the order may already have gone through, or another user was faster. */
  reconcilesWhenRefused?: boolean;
  /** Saved, so that another order of the same price doesn't mistake this payment for its own. */
  payment?: Payment;
  /** `reconcile` relies on the payment, so it can't be trusted if another order had the same price. */
  reconcilesByPayment?: boolean;
  onDone: (data: Data, snapshot: Snapshot, found?: Found) => AppAction;
  failedTitle?: string;
  /**
   * Whether the screen is still open and shows the reason itself, so that no toast is needed. `onFailed` gets the
   * reason.
   */
  showsFailure?: () => boolean;
  /**
   * `sendOrder` calls this instead of `onDone` if the order failed, or if its outcome is unknown or has been reported
   * before. `isRefused`: the service has refused the order, so trying again probably won't help.
   */
  onFailed?: (reason: string, isRefused: boolean) => void;
  /**
   * Whether the user has chosen something else since, so that a late failure of this order no longer matters to them.
   */
  isOutdated?: () => boolean;
  /** Refetches what the order may have changed, except the user's coins. By default, the user's items. */
  refresh?: () => void;
}
