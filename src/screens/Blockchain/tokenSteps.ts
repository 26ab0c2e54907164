import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import type { Thunk } from '@/network/types';
import { logError } from '@/platform/log';
import { fetchCard } from '../Collection/shared';
import { tokenSlice } from './slice';

/** The step costs coins, and the card shows it at the next read. */
const refresh = (): Thunk => (dispatch) => {
  userItemsChanged();
  dispatch(fetchUserFunds());
};

/** Asks for a step that the service carries out later: it tells when it has finished. */
const tokenStep =
  (path: string, title: string, subtitle: string, onRefusal?: (error: ApiError) => void) =>
  ({ id }: Pick<Card, 'id'>) =>
    tokenSlice.request({
      method: 'POST',
      url: `cards/ethereum/${path}`,
      body: JSON.stringify({ id }),
      onSuccess: () => (dispatch) => {
        dispatch(fetchCard({ cardId: id }));
        dispatch(addNotification({ title, subtitle }));
      },
      onError: (error) => {
        onRefusal?.(error);
        return addNotification({ title: 'Request failed.', subtitle: error.response });
      },
      refresh,
    });

export const tokenizeCard = tokenStep(
  'create',
  'Tokenization successfully started.',
  'We have began to the tokenization process.',
  logError,
);

/** To the owner's own wallet. */
export const enableTrading = tokenStep(
  'enable-trading',
  'Tokenized card enabled for trading.',
  'You can now trade this card.',
);

/** Back from there. */
export const disableTrading = tokenStep(
  'disable-trading',
  'Tokenized card disabled for trading.',
  'You can no longer trade this card.',
);
