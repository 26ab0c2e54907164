import { addNotification } from '@/core/notices/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import type { PostalAddress } from './address';
import { confirmRedeemItemSlice } from './slice';

interface Redemption {
  card: Pick<Card, 'id' | 'cardTemplateId'>;
  /** For what is sent by post. */
  address?: PostalAddress;
  onSuccess: () => void;
}

const redeemed =
  ({ onSuccess }: Redemption): Thunk =>
  (dispatch) => {
    dispatch(
      addNotification({
        type: 'success',
        title: t('noticiation_redeemSuccess', 'Redeem Success'),
        subtitle: t('notification_itemSuccessfullyRedeemed', 'Item has been successfully redeemed!'),
      }),
    );
    onSuccess();
  };

const failedNotice = (subtitle: string | undefined) =>
  addNotification({
    type: 'error',
    title: t('notification_redeemFailed', 'Redeem Failed'),
    subtitle,
  });

/** Gives an item up for what it stands for. */
export const redeemItem = (redemption: Redemption): AppAction =>
  confirmRedeemItemSlice.request({
    method: 'POST',
    url: `cards/redeem/${redemption.card.id}`,
    body: redemption.address && JSON.stringify(redemption.address),
    onSuccess: () => redeemed(redemption),
    onError: ({ response }) => failedNotice(response),
    onNoAnswer: () => clearUp(redemption),
    refresh: () => userItemsChanged,
  });

/** The answer was lost. A redeemed card is marked so, and soon no longer among the user's. */
const clearUp =
  (redemption: Redemption): Thunk =>
  (dispatch, getState) => {
    const { id, cardTemplateId } = redemption.card;
    const unknown = () =>
      failedNotice(
        t('notification_redeemUnknown', 'The connection was lost. Look at the card before you try again.'),
      );
    dispatch(
      confirmRedeemItemSlice.request<Card[]>({
        url: `collections/users/${getState().auth.user?.id}/card-templates/${cardTemplateId}/cards`,
        onSuccess: (cards) => {
          const card = cards.find((one) => one.id === id);
          return !card || card.status === 'redeeming'
            ? redeemed(redemption)
            : failedNotice(t('notification_redeemLost', 'The connection was lost. You still have the item.'));
        },
        onError: unknown,
        onNoAnswer: unknown,
        refresh: () => userItemsChanged,
      }),
    );
  };
