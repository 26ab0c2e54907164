import { dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import { addNotification } from '@/core/toasts/slice';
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
    const userId = getState().auth.user?.id;
    dispatch(
      sendOrder<unknown>({
        slice: confirmRedeemItemSlice,
        name: `redemption of card ${id}`,
        request: {
          method: 'POST',
          url: `cards/redeem/${id}`,
          body: address && JSON.stringify(address),
        },
        // It may be the second try of a request that the network repeats by itself.
        looksWhenRefused: true,
        findOut: async (ask) => {
          const copies = `cards/owned/${cardTemplateId}/users/${userId}`;
          const own = dataOf(await ask<{ cards: Card[] }>({ url: copies }))?.cards;
          if (!own) return undefined;
          const card = own.find((one) => one.id === id);
          if (card) return card.status === 'redeeming';
          // In the end a redeemed card is nobody's. It may as well have been sold or traded meanwhile.
          const reply = await ask<Card>({ url: `cards/${id}` });
          return 'lost' in reply ? undefined : (dataOf(reply)?.userId ?? userId) === userId;
        },
        onDone: (_, __, found) => (then) => {
          then(
            addNotification({
              type: 'success',
              title: t('noticiation_redeemSuccess', 'Redeem Success'),
              subtitle:
                address && found === 'earlier'
                  ? t(
                      'notification_sentToEarlierAddress',
                      'Your earlier try went through, with the address you gave then.',
                    )
                  : t('notification_itemSuccessfullyRedeemed', 'Item has been successfully redeemed!'),
            }),
          );
          onSuccess();
        },
        failedTitle: t('notification_redeemFailed', 'Redeem Failed'),
      }),
    );
  };
