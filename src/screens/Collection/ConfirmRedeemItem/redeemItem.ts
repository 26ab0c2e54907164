import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { sendOrder } from '@/core/orders/sendOrder';
import { dataOf, isInconclusive } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { Card } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import type { PostalAddress } from './address';
import { confirmRedeemItemSlice } from './slice';

interface Redemption {
  card: Pick<Card, 'id' | 'cardTemplateId'>;
  /** Only for items that have to be shipped. */
  address?: PostalAddress;
  onSuccess: () => void;
}

/** The user gives up the card and gets the item that it stands for. */
export const redeemItem =
  ({ card: { id, cardTemplateId }, address, onSuccess }: Redemption): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id;
    dispatch(
      sendOrder({
        slice: confirmRedeemItemSlice,
        kind: 'redeem card',
        name: `redemption of card ${id}`,
        request: {
          method: 'POST',
          url: `cards/redeem/${id}`,
          body: address && JSON.stringify(address),
        },
        // A refusal may mean that the network has sent the request twice, and that the first one worked.
        reconcilesWhenRefused: true,
        reconcile: async (ask, _, isRefused) => {
          const copies = `cards/owned/${cardTemplateId}/users/${userId}`;
          const own = dataOf(await ask<{ cards: Card[] }>({ url: copies }))?.cards;
          if (!own) return UNKNOWN;
          const card = own.find((one) => one.id === id);
          if (card) return card.status === 'redeeming' ? done() : NOT_DONE;
          // In the end, a redeemed card no longer exists or has no owner. If it has another owner, it was sold or
          // traded instead.
          const reply = await ask<Card>({ url: `cards/${id}` });
          if (isInconclusive(reply)) return UNKNOWN;
          const ownerId = dataOf(reply)?.userId;
          // A redeemed card has no owner, but a sold card's owner may be missing too. So after a refusal, assume that
          // the card wasn't redeemed.
          if (ownerId === undefined) return isRefused ? NOT_DONE : done();
          return ownerId === userId ? done() : NOT_DONE;
        },
        onDone: (_, __, found) => (dispatch) => {
          dispatch(
            addNotification({
              type: 'success',
              title: t('noticiation_redeemSuccess', 'Redeem Success'),
              subtitle:
                address && found
                  ? t(
                      'notification_sentToEarlierAddress',
                      'Your request went through. We’ll use the address you gave then.',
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
