import { fetchUserFunds } from '@/core/session/operations';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { t } from '@/translations/t';
import { NOT_DONE } from './finding';
import type { Found, Order } from './order';
import { type Attempt, type Failure, isSuccess, type Outcome, type Success } from './outcome';

export const reportOutcome =
  <Data, Snapshot>(
    order: Order<Data, Snapshot>,
    { outcome, isEarlier }: Attempt<Data, Snapshot>,
    isReported: boolean,
  ): Thunk =>
  (dispatch) => {
    // Refetch first: reporting the outcome may open a list, which would otherwise load twice.
    dispatch(refetch(order));
    if (isSuccess(outcome)) {
      if (isReported) order.onFailed?.(notRepeatedText(), false);
      else dispatch(reportSuccess(order, outcome, isEarlier ? 'earlier' : undefined));
      return;
    }
    const { title, reason, isRefused = false } = problemOf(outcome);
    if (!isReported && order.failedTitle && !order.showsFailure?.()) dispatch(failureToast(order, outcome));
    order.onFailed?.([title, reason].join(' ').trim(), isRefused);
  };

/** Like `reportOutcome`, for an outcome that the app found out later, when the order's screen no longer waits. */
export const reportLateOutcome =
  <Data, Snapshot>(order: Order<Data, Snapshot>, outcome: Outcome<Data, Snapshot>): Thunk =>
  (dispatch) => {
    dispatch(refetch(order));
    if (isSuccess(outcome)) dispatch(reportSuccess(order, outcome, 'later'));
    else if (!order.isOutdated?.()) dispatch(failureToast(order, outcome));
  };

const refetch =
  ({ refresh = userItemsChanged }: Pick<Order, 'refresh'>): Thunk =>
  (dispatch) => {
    refresh();
    // Without a connection, the order's own message is enough.
    dispatch(fetchUserFunds({ onNoResponse: () => undefined }));
  };

const reportSuccess =
  <Data, Snapshot>(
    { onDone }: Order<Data, Snapshot>,
    { data, snapshot }: Success<Data, Snapshot>,
    found?: Found,
  ): Thunk =>
  async (dispatch) => {
    try {
      await dispatch(onDone(data, snapshot, found));
    } catch (error) {
      // The order has gone through, even if the response lacks a promised field. So still show a success toast.
      crashReports.report(error);
      const title = t('notification_orderDone', 'It went through.');
      dispatch(addNotification({ type: 'success', title }));
    }
  };

type Problem = Exclude<Outcome<never, never>, Success<never, never>>;

const failureToast = ({ failedTitle }: Pick<Order, 'failedTitle'>, outcome: Problem) => {
  const { title = failedTitle, reason } = problemOf(outcome);
  return addNotification({ type: outcome === 'pending' ? 'notice' : 'error', title, subtitle: reason });
};

/** A `title` replaces the order's `failedTitle`. */
function problemOf(outcome: Problem): Failure & { title?: string } {
  switch (outcome) {
    case 'pending':
      return {
        title: t('notification_noAnswerYet', 'No answer yet.'),
        reason: t('notification_mayStillGoThrough', 'It may still go through. We’ll let you know.'),
      };
    case NOT_DONE:
      return {
        reason: t('notification_orderNotArrived', 'It didn’t go through, and nothing has changed.'),
      };
    case 'unclear':
      return {
        title: t('label_connectionLost', 'Connection lost.'),
        reason: t('notification_lookFirst', 'Check if it went through before you try again.'),
      };
    default:
      return outcome;
  }
}
