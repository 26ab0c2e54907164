import { onlineManager } from '@tanstack/react-query';
import { noAnswerText, nothingChangedText } from '@/core/notices/noConnection';
import { ForeignAnswer } from '@/network/ApiError';
import { logError } from '@/platform/log';
import { MINUTE, SECOND } from '@/platform/time';
import { t } from '@/translations/t';
import { type Ask, type Reply, saysNothing } from './ask';
import { type LostOrder, lostOrders, type OrderName } from './lostOrders';
import { type Order, Overtaken } from './order';

export interface Done<Data, Note> {
  data: Data;
  note: Note;
}

/** Nothing was carried out, or nobody knows. */
export interface Failure {
  /** In place of the order's `failedTitle`. */
  title?: string;
  reason: string;
  isRefused?: boolean;
}

/** `open`: the service may still carry it out, or can't be asked. `undone`: it hasn't, and won't any more. */
export type Outcome<Data, Note> = Done<Data, Note> | Failure | 'open' | 'undone';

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
  const found = earlier && (await look(order, ask, earlier));
  return found && found !== 'undone'
    ? { outcome: found, kept: earlier, isEarlier: true }
    : send(order, ask, name);
}

async function send<Data, Note>(
  order: Order<Data, Note>,
  ask: Ask,
  name: OrderName,
): Promise<Attempt<Data, Note>> {
  // An order without a note has no use for it either.
  const note = (order.note instanceof Function ? await order.note(ask) : order.note) as Note | Overtaken;
  if (note instanceof Overtaken) return { outcome: { reason: note.reason } };
  if (order.note && note === undefined) return { outcome: { reason: noAnswerText() } };

  const at = Date.now();
  const isOnline = onlineManager.isOnline();
  // Before it is sent, as the app may end before the answer comes.
  const kept = await lostOrders.keep(name, { note, at, openUntil: at + LONG });
  const reply = await ask<Data>(order.request);
  if ('data' in reply) return { outcome: { data: reply.data, note }, kept };

  const timeLeft = timeLeftFor(reply, Date.now() - at, isOnline);
  if (timeLeft > 0) {
    const lost = await lostOrders.keep(name, { ...kept, openUntil: Date.now() + timeLeft });
    return { outcome: await look(order, ask, lost), kept: lost };
  }
  if ('lost' in reply) return { outcome: { reason: nothingChangedText() }, kept };
  if (saysNothing(reply)) return { outcome: { reason: reply.refusal }, kept };
  const found = order.looksWhenRefused && (await look(order, ask, { ...kept, openUntil: 0 }, true));
  // Where nobody knows more, the refusal tells most.
  const isKnown = typeof found === 'object' && !('title' in found);
  return { outcome: isKnown ? found : { reason: reply.refusal, isRefused: true }, kept };
}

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
  if (reply.lost instanceof ForeignAnswer || waited > SHORT) return LONG;
  return wasOnline ? SHORT : 0;
}

/** Looks what became of a lost order. */
export async function look<Data, Note>(
  { name, findOut }: Order<Data, Note>,
  ask: Ask,
  { note, at, openUntil }: LostOrder<Note>,
  isRefused = false,
): Promise<Outcome<Data, Note>> {
  // What can't be seen yet may be under way. Where the phone's clock was ahead then, nobody knows for how long.
  const mayStillCome = at <= Date.now() && Date.now() < openUntil;
  let isSilent = false;
  const listen: Ask = async (question) => {
    const reply = await ask<never>(question);
    isSilent ||= saysNothing(reply);
    return reply;
  };
  const found = await findOut(listen, note, isRefused).catch((error) => {
    // An answer that lacks what it should have, or an order that an older version of the app has kept.
    logError(`Nobody can tell what became of "${name}"`, error);
    return undefined;
  });
  if (found instanceof Overtaken) return { reason: found.reason };
  if (found !== undefined && found !== false) return { data: found, note };
  if (mayStillCome || (found === undefined && isSilent)) return 'open';
  return found === false ? 'undone' : unclear();
}

/** No look will ever tell. */
const unclear = (): Failure => ({
  title: t('label_connectionLost', 'The connection was lost.'),
  reason: t('notification_lookFirst', 'Look whether it went through before you try again.'),
});
