import { addNotification } from '@/core/notices/slice';
import { dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import type { PostalAddress } from './address';
import { confirmRedeemItemSlice } from './slice';

interface Redemption {
  card: Pick<Card, 'id' | 'cardTemplateId'>;
  /** For what is sent by post. */
  address?: PostalAddress;
  onSuccess: () => void;
}

/** Gives an item up for what it stands for. */
export const redeemItem =
  ({ card: { id, cardTemplateId }, address, onSuccess }: Redemption): Thunk =>
  (dispatch, getState) => {
    const copies = `cards/owned/${cardTemplateId}/users/${getState().auth.user?.id}`;
    dispatch(
      sendOrder({
        slice: confirmRedeemItemSlice,
        request: {
          method: 'POST',
          url: `cards/redeem/${id}`,
          body: address && JSON.stringify(address),
        },
        // A redeemed card is marked so, and soon no longer among the user's.
        findOut: async (ask) =>
          dataOf(await ask<{ cards: Card[] }>({ url: copies }))?.cards.every(
            (card) => card.id !== id || card.status === 'redeeming',
          ),
        onDone: () => (then) => {
          then(
            addNotification({
              type: 'success',
              title: t('noticiation_redeemSuccess', 'Redeem Success'),
              subtitle: t('notification_itemSuccessfullyRedeemed', 'Item has been successfully redeemed!'),
            }),
          );
          onSuccess();
        },
        failedTitle: t('notification_redeemFailed', 'Redeem Failed'),
      }),
    );
  };
