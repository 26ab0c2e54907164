import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { OrderKind } from '@/core/orders/kinds';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import { logError } from '@/platform/log';
import { fetchCard } from '../Collection/shared';
import { tokenSlice } from './slice';

interface TokenStep {
  kind: OrderKind;
  path: string;
  /** The setting that holds the price, in nuvcoins. */
  cost: 'createCost' | 'tradeCost';
  /** Whether the card's status shows that the service has started or finished the change. */
  isTaken: (card: Card) => boolean;
  title: string;
  subtitle: string;
  onFailed?: () => void;
}

/**
 * Orders a change to a card's token, which costs nuvcoins. The service makes the change later, and then notifies the
 * user.
 */
const tokenStep =
  ({ kind, path, cost, isTaken, onFailed, ...toast }: TokenStep) =>
  ({ id }: Pick<Card, 'id'>): Thunk =>
  (dispatch, getState) =>
    dispatch(
      sendOrder({
        slice: tokenSlice,
        kind,
        name: `token of card ${id}: ${path}`,
        payment: { costType: 'deruduvi', price: getState().app.settings.eth?.[cost] ?? 0 },
        request: { method: 'POST', url: `cards/ethereum/${path}`, body: JSON.stringify({ id }) },
        // A refusal may mean that the network has sent the request twice, and that the first one worked.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const card = dataOf(await ask<Card>({ url: `cards/${id}` }));
          if (!card) return UNKNOWN;
          return isTaken(card) ? done() : NOT_DONE;
        },
        onDone: () => (dispatch) => {
          dispatch(fetchCard({ cardId: id }));
          dispatch(addNotification(toast));
        },
        failedTitle: 'Request failed.',
        onFailed,
      }),
    );

export const tokenizeCard = tokenStep({
  kind: 'tokenize card',
  path: 'create',
  cost: 'createCost',
  isTaken: ({ ethStatus }) => ethStatus !== 'none',
  title: 'Tokenization successfully started.',
  subtitle: 'We have began to the tokenization process.',
  onFailed: () => logError('A card was not tokenized'),
});

/** Moves the card to the owner's wallet. */
export const enableTrading = tokenStep({
  kind: 'enable trading',
  path: 'enable-trading',
  cost: 'tradeCost',
  isTaken: ({ status }) => status === 'eth_locking' || status === 'eth_locked',
  title: 'Tokenized card enabled for trading.',
  subtitle: 'You can now trade this card.',
});

/** Moves the card back from the owner's wallet. */
export const disableTrading = tokenStep({
  kind: 'disable trading',
  path: 'disable-trading',
  cost: 'tradeCost',
  isTaken: ({ status }) => status === 'eth_unlocking' || status === 'available',
  title: 'Tokenized card disabled for trading.',
  subtitle: 'You can no longer trade this card.',
});
