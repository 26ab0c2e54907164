import { dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import { addNotification } from '@/core/toasts/slice';
import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import { logError } from '@/platform/log';
import { fetchCard } from '../Collection/shared';
import { tokenSlice } from './slice';

interface TokenStep {
  path: string;
  /** What the settings call its price, in nuvcoins. */
  cost: 'createCost' | 'tradeCost';
  /** Whether a card shows that the step has begun, or is over. */
  isTaken: (card: Card) => boolean;
  title: string;
  subtitle: string;
  onFailed?: () => void;
}

/** Asks for a step that costs coins and that the service carries out later: it tells when it has finished. */
const tokenStep =
  ({ path, cost, isTaken, onFailed, ...toast }: TokenStep) =>
  ({ id }: Pick<Card, 'id'>): Thunk =>
  (dispatch, getState) =>
    dispatch(
      sendOrder<unknown>({
        slice: tokenSlice,
        name: `token of card ${id}: ${path}`,
        payment: { costType: 'deruduvi', price: getState().app.settings.eth?.[cost] ?? 0 },
        request: { method: 'POST', url: `cards/ethereum/${path}`, body: JSON.stringify({ id }) },
        // It may be the second try of a request that the network repeats by itself.
        looksWhenRefused: true,
        findOut: async (ask) => {
          const card = dataOf(await ask<Card>({ url: `cards/${id}` }));
          return card && isTaken(card);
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
  path: 'create',
  cost: 'createCost',
  isTaken: ({ ethStatus }) => ethStatus !== 'none',
  title: 'Tokenization successfully started.',
  subtitle: 'We have began to the tokenization process.',
  onFailed: () => logError('A card was not tokenized'),
});

/** To the owner's own wallet. */
export const enableTrading = tokenStep({
  path: 'enable-trading',
  cost: 'tradeCost',
  isTaken: ({ status }) => status === 'eth_locking' || status === 'eth_locked',
  title: 'Tokenized card enabled for trading.',
  subtitle: 'You can now trade this card.',
});

/** Back from there. */
export const disableTrading = tokenStep({
  path: 'disable-trading',
  cost: 'tradeCost',
  isTaken: ({ status }) => status === 'eth_unlocking' || status === 'available',
  title: 'Tokenized card disabled for trading.',
  subtitle: 'You can no longer trade this card.',
});
