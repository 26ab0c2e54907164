import { noAnswerText, nothingChangedText } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { userItemsChanged } from '@/data/queryHooks';
import type { AppAction, Thunk } from '@/network/types';
import { logError } from '@/platform/log';
import { t } from '@/translations/t';
import { type Ask, type AskingSlice, askThrough, mayStillHappen, type Question, saysNothing } from './ask';
import { lostOrders } from './lostOrders';

/** Something else has happened, so the order can't be carried out any more, or isn't what the user agreed to. */
export class Overtaken {
  constructor(readonly reason: string) {}
}

export interface Order<Data, Note = undefined> {
  /** Of the screen that sends it. */
  slice: AskingSlice;
  request: Question;
  /**
   * What is ordered: 'pack 12'. While nobody knows what became of the last order of that name, the next one first
   * looks for it, and sends nothing if that went through.
   */
  name: string;
  /**
   * What `findOut` and `onDone` need to know of the time before the order, or a function that asks for it: then nothing
   * is ordered without an answer. It is kept with the order, so it must be JSON.
   */
  note?: Note | ((ask: Ask) => Promise<Note | Overtaken | undefined>);
  /** The same may be wanted again soon: after ten minutes a lost order no longer stands for the next one. */
  isRepeatable?: boolean;
  /**
   * Looks what became of the order when its answer was lost. Gives what the answer would have told, false when it
   * wasn't carried out, why it can't be any more, and nothing when that can't be told.
   */
  findOut: (ask: Ask, note: Note, isRefused: boolean) => Promise<Data | Overtaken | false | undefined>;
  /** A refusal may mean that it is so already, or that somebody was faster: `findOut` looks then too. */
  looksWhenRefused?: boolean;
  /** `isEarlier`: the last order of that name had gone through, and nothing new was sent. */
  onDone: (data: Data, note: Note, isEarlier: boolean) => AppAction;
  /** Of the notice that says why it failed. Without it the screen says so itself. */
  failedTitle?: string;
  /** `isRefused`: by the service, so the same press will do no better. */
  onFailed?: (reason: string, isRefused: boolean) => void;
  /** Has everything read again that the order may have changed, beside the user's coins. */
  refresh?: () => void;
}

/** What is told when nothing was carried out, as far as anybody knows. */
interface Failure {
  /** Only where nobody knows; else it is the order's `failedTitle`. */
  title?: string;
  reason: string;
  isRefused?: boolean;
  /** The service may still carry it out, or has: the next order of that name looks for it. */
  isOpen?: boolean;
}

type Outcome<Data, Note> = { data: Data; note: Note; isEarlier?: boolean } | Failure;

/**
 * Sends what must happen once, such as a purchase. Its outcome is told once, also when the answer was lost, and
 * items and coins are read again, whatever it was: a refusal often means that they had changed before.
 */
export const sendOrder =
  <Data, Note = undefined>(order: Order<Data, Note>): Thunk =>
  async (dispatch) => {
    const { slice, name, onDone, failedTitle, onFailed, refresh = userItemsChanged } = order;
    // Of the whole order, not only of its requests: in between it could be given again.
    dispatch(slice.incrementLoading());
    const outcome = await carryOut(order, askThrough(slice, dispatch)).catch((error) => {
      // An answer that lacks what it should have, or an order that an older version of the app has kept.
      logError(`Nobody can tell what became of "${name}"`, error);
      return unclear();
    });
    if ('data' in outcome || !outcome.isOpen) await lostOrders.forget(name);
    dispatch(slice.decrementLoading());

    // Before the outcome is told: that uncovers lists, which would be read at once and then again.
    refresh();
    // The user is told below that there is no connection.
    dispatch(fetchUserFunds({ onNoAnswer: () => undefined }));

    if ('data' in outcome) {
      dispatch(onDone(outcome.data, outcome.note, outcome.isEarlier === true));
      return;
    }
    const { title = failedTitle, reason, isRefused = false } = outcome;
    if (failedTitle) dispatch(addNotification({ type: 'error', title, subtitle: reason }));
    onFailed?.(reason, isRefused);
  };

/** Sends the order, unless the last one of that name was lost and turns out to have gone through. */
async function carryOut<Data, Note>(order: Order<Data, Note>, ask: Ask): Promise<Outcome<Data, Note>> {
  const { name, isRepeatable } = order;
  const earlier = await lostOrders.find<Note>(name, { isRepeatable });
  const found = earlier && (await look(order, ask, earlier.note));
  return found ? { ...found, isEarlier: true } : send(order, ask);
}

async function send<Data, Note>(order: Order<Data, Note>, ask: Ask): Promise<Outcome<Data, Note>> {
  // An order without a note has no use for it either.
  const note = (order.note instanceof Function ? await order.note(ask) : order.note) as Note | Overtaken;
  // Nothing is sent then, and an earlier one is as open as before.
  if (note instanceof Overtaken) return { reason: note.reason, isOpen: true };
  if (order.note && note === undefined) return { reason: noAnswerText(), isOpen: true };
  // Before it is sent, as the app may end before the answer comes.
  await lostOrders.keep(order.name, note);
  const reply = await ask<Data>(order.request);
  if ('data' in reply) return { data: reply.data, note };

  if ('refusal' in reply && !saysNothing(reply)) {
    const found = order.looksWhenRefused && (await look(order, ask, note, true));
    // Where nobody knows more, the refusal tells most.
    return found && !('title' in found) ? found : { reason: reply.refusal, isRefused: true };
  }
  const found = await look(order, ask, note);
  if (found) return found;
  // There is nothing to be seen of it, but the service may still be at it.
  if ('refusal' in reply) return { reason: reply.refusal, isOpen: true };
  return mayStillHappen(reply.lost) ? unsure() : { reason: nothingChangedText(), isOpen: true };
}

/** Gives nothing when the order hasn't been carried out, and still can be. */
async function look<Data, Note>(
  { findOut }: Order<Data, Note>,
  ask: Ask,
  note: Note,
  isRefused = false,
): Promise<Outcome<Data, Note> | undefined> {
  let isSilent = false;
  const listen: Ask = async (question) => {
    const reply = await ask<never>(question);
    isSilent ||= saysNothing(reply);
    return reply;
  };
  const found = await findOut(listen, note, isRefused);
  if (found === false) return undefined;
  if (found instanceof Overtaken) return { reason: found.reason };
  if (found !== undefined) return { data: found, note };
  return isSilent ? unsure() : unclear();
}

const connectionLost = () => t('label_connectionLost', 'The connection was lost.');

/** Nobody could be asked. */
const unsure = (): Failure => ({
  title: connectionLost(),
  reason: t('notification_triesOnce', 'Try again: nothing happens twice.'),
  isOpen: true,
});

/** No look will ever tell. */
const unclear = (): Failure => ({
  title: connectionLost(),
  reason: t('notification_lookFirst', 'Look whether it went through before you try again.'),
});
