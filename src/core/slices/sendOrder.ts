import { fetchUserFunds } from '@/core/session/operations';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { userItemsChanged } from '@/data/queryHooks';
import { apiRequest } from '@/network/apiRequest';
import { recordServerChange } from '@/network/serverChanges';
import { onServiceRecovered } from '@/network/serviceRecovery';
import type { Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { SECOND } from '@/platform/time';
import { t } from '@/translations/t';
import { askThrough } from './ask';
import { carryOut, type Done, type Failure, look, type Outcome } from './carryOut';
import { type LostOrder, lostOrders, type OrderName } from './lostOrders';
import type { Found, Order } from './order';

/**
 * Sends what must happen once. Its outcome is told once, and items and coins are read again, whatever it was: a
 * refusal often means that they had changed before. When the answer is lost, the app looks for the order by itself,
 * and so does the next press, until it is known what became of it.
 */
export const sendOrder =
  <Data, Note = undefined>(order: Order<Data, Note>): Thunk =>
  async (dispatch, getState) => {
    const { slice, failedTitle, showsFailure, onFailed } = order;
    const name: OrderName = `${getState().auth.user?.id ?? 0}: ${order.name}`;

    // Of the whole order, not only of its requests: in between it could be given again.
    dispatch(slice.incrementLoading());
    // From here on this press looks for it, and its screen waits to be told.
    lookouts.delete(name);
    const ask = askThrough({ request: apiRequest }, dispatch);
    const { outcome, kept, isEarlier } = await carryOut(order, ask, name);
    // What is still being read may not know of it yet.
    recordServerChange();
    const isTold = kept && !(await (outcome === 'open' ? isLost(name, kept) : endStory(name, kept, outcome)));
    dispatch(slice.decrementLoading());

    // Before the outcome is told: that uncovers lists, which would be read at once and then again.
    dispatch(readAgain(order));
    if (isTold) {
      onFailed?.(notRepeatedText(), false);
      return;
    }
    const end = endOf(outcome);
    if ('data' in end) {
      dispatch(tellDone(order, end, isEarlier ? 'earlier' : undefined));
      return;
    }
    if (failedTitle && !showsFailure?.()) {
      dispatch(failureToast(order, end, outcome === 'open' ? 'notice' : 'error'));
    }
    onFailed?.([end.title, end.reason].join(' ').trim(), end.isRefused ?? false);
    if (outcome === 'open' && kept) dispatch(lookOn(order, name, kept));
  };

const isLost = async (name: OrderName, { at }: LostOrder) => (await lostOrders.find(name))?.at === at;

/** Ends the order's story, and tells whether it was still open: then the user is to be told how it ended. */
function endStory(name: OrderName, kept: LostOrder, outcome: Outcome<unknown, unknown>): Promise<boolean> {
  const mayBePaid = outcome === 'unclear' || (typeof outcome === 'object' && 'data' in outcome);
  return lostOrders.take(name, kept, mayBePaid);
}

/** By order, whoever looks for it: the last press, because its screen is the likeliest to be there still. */
const lookouts = new Map<OrderName, object>();

/** Looks for a lost order, ever more rarely, and tells what became of it. */
const lookOn =
  <Data, Note>(order: Order<Data, Note>, name: OrderName, lost: LostOrder<Note>): Thunk =>
  async (dispatch, getState) => {
    const { endedSessions } = getState().auth;
    const ask = askThrough({ request: apiRequest }, dispatch);
    const lookout = {};
    lookouts.set(name, lookout);
    const isOver = () => lookouts.get(name) !== lookout || getState().auth.endedSessions !== endedSessions;

    for (let pause = 5 * SECOND; ; pause *= 2) {
      const timeLeft = lost.openUntil - Date.now();
      await serviceReturnOr(timeLeft > 0 ? Math.min(pause, timeLeft) : pause);
      if (!(await isLost(name, lost)) || isOver()) return;
      const outcome = await look(order, ask, name, lost);
      if (isOver()) return;
      if (outcome === 'open') continue;
      recordServerChange();
      if (!(await endStory(name, lost, outcome))) return;
      dispatch(readAgain(order));
      const end = endOf(outcome);
      if ('data' in end) dispatch(tellDone(order, end, 'later'));
      else if (!order.isOutdated?.()) dispatch(failureToast(order, end));
      return;
    }
  };

/** Waits until the service is back, but no longer than this. */
const serviceReturnOr = (milliseconds: number) =>
  new Promise<void>((resolve) => {
    const end = () => {
      stopListening();
      clearTimeout(timer);
      resolve();
    };
    const stopListening = onServiceRecovered(end);
    const timer = setTimeout(end, milliseconds);
  });

const readAgain =
  ({ refresh = userItemsChanged }: Pick<Order<never>, 'refresh'>): Thunk =>
  (dispatch) => {
    refresh();
    // The user is told of the order that there is no connection.
    dispatch(fetchUserFunds({ onNoResponse: () => undefined }));
  };

const tellDone =
  <Data, Note>({ onDone }: Order<Data, Note>, { data, note }: Done<Data, Note>, found?: Found): Thunk =>
  async (dispatch) => {
    try {
      await dispatch(onDone(data, note, found));
    } catch (error) {
      // The answer isn't what was promised, but the order has gone through.
      crashReports.report(error);
      dispatch(
        addNotification({ type: 'success', title: t('notification_orderDone', 'Your order went through.') }),
      );
    }
  };

const failureToast = (
  { failedTitle }: Pick<Order<never>, 'failedTitle'>,
  { title = failedTitle, reason }: End,
  type: 'notice' | 'error' = 'error',
) => addNotification({ type, title, subtitle: reason });

interface End extends Failure {
  /** In place of the order's `failedTitle`. */
  title?: string;
}

const ENDS = {
  open: (): End => ({
    title: t('notification_noAnswerYet', 'No answer yet.'),
    reason: t('notification_mayStillGoThrough', 'It may still go through. We’ll let you know.'),
  }),
  undone: (): End => ({
    reason: t('notification_orderNotArrived', 'It didn’t go through, and nothing has changed.'),
  }),
  unclear: (): End => ({
    title: t('label_connectionLost', 'Connection lost.'),
    reason: t('notification_lookFirst', 'Check if it went through before you try again.'),
  }),
};

const endOf = <Data, Note>(outcome: Outcome<Data, Note>): Done<Data, Note> | End =>
  typeof outcome === 'string' ? ENDS[outcome]() : outcome;
