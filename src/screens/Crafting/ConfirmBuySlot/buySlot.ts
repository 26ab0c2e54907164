import { reconcileByPayment } from '@/core/orders/reconcileByPayment';
import { sendOrder } from '@/core/orders/sendOrder';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { CraftingSlotType } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { craftingHomeSlice } from '../Home/slice';
import { track } from '../track';

interface Options {
  slotType: CraftingSlotType;
  onSuccess: () => void;
}

/** Buys another crafting slot, so that one more craft can run at the same time. */
export const buySlot = ({ slotType: { id, nuvcoinCost }, onSuccess }: Options): AppAction =>
  sendOrder({
    ...reconcileByPayment(nuvcoinCost),
    slice: craftingHomeSlice,
    kind: 'buy crafting slot',
    name: `crafting slot ${id}`,
    request: {
      method: 'POST',
      url: `crafting/slot-types/${id}/buy`,
      body: JSON.stringify({ deruduvi: nuvcoinCost }),
    },
    onDone:
      (_, { price }, found) =>
      (dispatch) => {
        dispatch(
          addNotification({
            type: 'success',
            title: t('notification_slotBought', 'Successfully purchased slot'),
            subtitle:
              found === 'earlier'
                ? notRepeatedText()
                : t('notification_slotBoughtFor', 'You now have an additional slot for crafting.'),
          }),
        );
        dispatch(track('transaction_slotPurchase', { amount: price }));
        onSuccess();
      },
    failedTitle: t('notification_slotPurchaseFailed', 'Failed to buy slot'),
  });
