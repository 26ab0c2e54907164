import { onlineManager } from '@tanstack/react-query';
import { noResponseText, nothingChangedText } from '@/core/toasts/noConnection';
import { IntermediaryResponse } from '@/network/ApiError';
import { logError } from '@/platform/log';
import { MINUTE, SECOND } from '@/platform/time';
import { type Ask, keepReplies, type Reply, saysNothing } from './ask';
import { type LostOrder, lostOrders, type OrderName } from './lostOrders';
import { type Order, Overtaken, type Payment } from './order';

export interface Done<Data, Note> {
  data: Data;
  note: Note;
}

/** Nothing was carried out. */
export interface Failure {
  reason: string;
  isRefused?: boolean;
}

/**
 * `open`: the service may still carry it out, or can't be asked. `undone`: it hasn't, and won't any more. `unclear`: no
 * look will ever tell.
 */
export type Outcome<Data, Note> = Done<Data, Note> | Failure | 'open' | 'undone' | 'unclear';

interface Attempt<Data, Note> {
  outcome: Outcome<Data, Note>;
  /** Absent when nothing was sent. */
  kept?: LostOrder<Note>;
  /** It is that of an earlier order, and nothing was sent. */
  isEarlier?: boolean;
}

/** Sends the order, unless the last one of that name was lost and has gone through or still may. */
export async function carryOut<Data, Note>(
  order: Order<Data, Note>,
  ask: Ask,
  name: OrderName,
): Promise<Attempt<Data, Note>> {
  const earlier = await lostOrders.find<Note>(name);
  const found = earlier && (await look(order, ask, name, earlier));
  return found && found !== 'undone'
    ? { outcome: found, kept: earlier, isEarlier: true }
    : send(order, ask, name);
}

async function send<Data, Note>(
  order: Order<Data, Note>,
  ask: Ask,
  name: OrderName,
): Promise<Attempt<Data, Note>> {
  // From here on another order's payment may pass for this one's.
  const at = Date.now();
  // An order without a note has no use for it either.
  const note = (await noteOf(order, ask, name)) as Note | Overtaken;
  if (note instanceof Overtaken) return { outcome: { reason: note.reason } };
  if (order.note && note === undefined) return { outcome: { reason: noResponseText() } };

  const sentAt = Date.now();
  const isOnline = onlineManager.isOnline();
  // Before it is sent, as the app may end before the answer comes.
  const kept = await lostOrders.keep(name, {
    note,
    at,
    openUntil: sentAt + LONG,
    price: textOf(order.payment),
  });
  const reply = await ask<Data>(order.request);
  if ('data' in reply) return { outcome: { data: reply.data, note }, kept };

  const timeLeft = timeLeftFor(reply, Date.now() - sentAt, isOnline);
  if (timeLeft > 0) {
    const lost = { ...kept, openUntil: Date.now() + timeLeft };
    await lostOrders.renew(name, lost);
    return { outcome: await look(order, ask, name, lost), kept: lost };
  }
  if ('lost' in reply) return { outcome: { reason: nothingChangedText() }, kept };
  if (saysNothing(reply)) return { outcome: { reason: reply.refusal }, kept };
  const found = order.looksWhenRefused && (await look(order, ask, name, { ...kept, openUntil: 0 }, true));
  // Where nobody knows more, the refusal tells most.
  return { outcome: typeof found === 'object' ? found : { reason: reply.refusal, isRefused: true }, kept };
}

async function noteOf<Data, Note>({ note }: Order<Data, Note>, ask: Ask, name: OrderName) {
  if (!(note instanceof Function)) return note;
  // An answer that lacks what it should have is as good as none.
  return note(ask).catch((error) => logError(`Nobody can tell what there was before "${name}"`, error));
}

const textOf = (payment: Payment | undefined) =>
  payment && `${payment.costType} ${Number(payment.price).toFixed(2)}`;

const SHORT = 15 * SECOND;
const LONG = 2 * MINUTE;

/** How long a service may still be at an order that it hasn't answered. One that is busy answers late. */
function timeLeftFor(
  reply: Exclude<Reply<unknown>, { data: unknown }>,
  waited: number,
  wasOnline: boolean,
): number {
  // 503 says that it didn't begin.
  if ('refusal' in reply) return reply.status >= 500 && reply.status !== 503 ? LONG : 0;
  // Where the phone's clock was set back meanwhile, nobody knows how long it was.
  if (reply.lost instanceof IntermediaryResponse || waited > SHORT || waited < 0) return LONG;
  return wasOnline ? SHORT : 0;
}

/** Looks what became of a lost order. */
export async function look<Data, Note>(
  { findOut, isFoundByPayment }: Order<Data, Note>,
  ask: Ask,
  name: OrderName,
  lost: LostOrder<Note>,
  isRefused = false,
): Promise<Outcome<Data, Note>> {
  const { note, openUntil } = lost;
  // What can't be seen yet may be under way. Where the phone's clock was far ahead then, nobody knows for how long.
  const timeLeft = openUntil - Date.now();
  const mayStillCome = timeLeft > 0 && timeLeft < LONG + 5 * MINUTE;
  const heard = keepReplies(ask);
  const seen = await findOut(heard.ask, note, isRefused).catch((error) => {
    // An answer that lacks what it should have, or an order that an older version of the app has kept.
    logError(`Nobody can tell what became of "${name}"`, error);
    return undefined;
  });
  const isDoubtful = isFoundByPayment && seen && (await lostOrders.hasTwin(name, lost));
  const found = isDoubtful ? undefined : seen;
  if (found instanceof Overtaken) return { reason: found.reason };
  if (found !== undefined && found !== false) return { data: found, note };
  if (mayStillCome || (found === undefined && heard.replies.some(saysNothing))) return 'open';
  return found === false ? 'undone' : 'unclear';
}
