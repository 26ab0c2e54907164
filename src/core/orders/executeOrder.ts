import { onlineManager } from '@tanstack/react-query';
import { type Ask, isInconclusive, type Reply } from '@/core/slices/ask';
import { noResponseText, nothingChangedText } from '@/core/toasts/noConnection';
import { IntermediaryResponse, RequestNotProcessed } from '@/network/ApiError';
import { RESPONSE_TIMEOUT } from '@/platform/http';
import { logError } from '@/platform/log';
import { Conflict } from './finding';
import type { Order, Payment } from './order';
import type { Attempt } from './outcome';
import { type OrderKey, pendingOrders } from './pendingOrders';
import { reconcileOrder } from './reconcileOrder';
import { MAX_DELIVERY_TIME, MAX_PROCESSING_TIME } from './waitingTimes';

export async function executeOrder<Data, Snapshot>(
  order: Order<Data, Snapshot>,
  ask: Ask,
  key: OrderKey,
): Promise<Attempt<Data, Snapshot>> {
  // Get the time before taking the snapshot, so that later payments by other orders aren't mistaken for this order's.
  const at = Date.now();
  const taken = await takeSnapshot(order, ask);
  if (taken instanceof Conflict) return { outcome: { reason: taken.reason } };
  if (order.snapshot && taken === undefined) return { outcome: { reason: noResponseText() } };
  // Safe to cast: an undefined snapshot is only possible if the order has none, and then `Snapshot` is `undefined`.
  const snapshot = taken as Snapshot;

  const sentAt = Date.now();
  const wasOnline = onlineManager.isOnline();
  // Save the order before sending it: the app may be killed before the response arrives.
  const saved = await pendingOrders.save(key, {
    note: snapshot,
    at,
    openUntil: sentAt + RESPONSE_TIMEOUT + MAX_PROCESSING_TIME,
    price: textOf(order.payment),
  });
  const reply = await ask<Data>(order.request);
  if ('data' in reply) return { outcome: { data: reply.data, snapshot }, pendingOrder: saved };

  const timeLeft = processingTimeLeft(reply, Date.now() - sentAt, wasOnline);
  if (timeLeft > 0) {
    const pendingOrder = { ...saved, openUntil: Date.now() + timeLeft };
    await pendingOrders.update(key, pendingOrder);
    return { outcome: await reconcileOrder(order, ask, key, pendingOrder), pendingOrder };
  }
  if ('lost' in reply) return { outcome: { reason: nothingChangedText() }, pendingOrder: saved };
  if (order.reconcilesWhenRefused && !isInconclusive(reply)) {
    const outcome = await reconcileOrder(order, ask, key, { ...saved, openUntil: 0 }, true);
    if (typeof outcome === 'object') return { outcome, pendingOrder: saved };
  }
  const outcome = { reason: reply.refusal, isRefused: !isInconclusive(reply) };
  return { outcome, pendingOrder: saved };
}

async function takeSnapshot<Data, Snapshot>({ kind, snapshot }: Order<Data, Snapshot>, ask: Ask) {
  if (!(snapshot instanceof Function)) return snapshot;
  // A response that lacks a promised field counts as no response.
  return snapshot(ask).catch((error) => {
    logError(`Couldn't take the snapshot for the order "${kind}"`, error);
    return undefined;
  });
}

const textOf = (payment: Payment | undefined) =>
  payment && `${payment.costType} ${Number(payment.price).toFixed(2)}`;

function processingTimeLeft(
  reply: Exclude<Reply<unknown>, { data: unknown }>,
  waited: number,
  wasOnline: boolean,
): number {
  // A 503 means that the service hasn't begun. After any other 5xx, it may still be busy with the order.
  if ('refusal' in reply) return reply.status >= 500 && reply.status !== 503 ? MAX_PROCESSING_TIME : 0;
  if (reply.lost instanceof RequestNotProcessed) return 0;
  // If `waited` is negative, the phone's clock was set back, so the real time is unknown.
  const isServiceBusy =
    reply.lost instanceof IntermediaryResponse || waited > MAX_DELIVERY_TIME || waited < 0;
  if (isServiceBusy) return MAX_PROCESSING_TIME;
  return wasOnline ? MAX_DELIVERY_TIME : 0;
}
