/*
 * Buys a coin product with nuvcoins and reports the result. `purchaseFundProduct` describes the
 * request to `sendOrder`, together with what to do on success and how to reload the products. The
 * same `priceOf` value goes into the request body and into `reconcileByPayment`, so the amount
 * sent and the amount looked for agree.
 */
import { sendEvent } from '@/core/analytics/sendEvent';
import type { Found } from '@/core/orders/order';
import { reconcileByPayment } from '@/core/orders/reconcileByPayment';
import { sendOrder } from '@/core/orders/sendOrder';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { FundProduct } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { fetchFundProducts } from '../Home/slice';

/**
 * Adds this slice's key to the shared state type. It has no effect at run time.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'funds/ConfirmBuyFundProduct': ScreenSlice;
  }
}

/**
 * Needs no reducers of its own: the confirmation sheet just reads `loading` from it.
 */
export const confirmBuyFundProductSlice = createScreenSlice({
  name: 'nuvramobile/screens/funds/ConfirmBuyFundProduct',
  initialState,
  reducers: {},
});

/** Returns the price in nuvcoins. */
export const priceOf = ({ onSale, deruduvIaleCost, nuvcoinCost }: FundProduct): number =>
  Number(onSale ? deruduvIaleCost : nuvcoinCost);

/**
 * Builds the success notification and the analytics event. If the order was found as an earlier
 * one, the subtitle says so instead of announcing newly added coins.
 */
const reportSuccess =
  ({ id, name, fundCategory, silvercoins, craftingcoins }: FundProduct, found?: Found): Thunk =>
  (dispatch, getState) => {
    // A category other than "silvercoin" is reported with its crafting coins, which the user sees
    // as boosts.
    const added = fundCategory === 'silvercoin' ? `${silvercoins} silvercoins` : `${craftingcoins} boosts`;
    dispatch(
      addNotification({
        type: 'success',
        title: `Successfully bought ${name}!`,
        subtitle: found === 'earlier' ? notRepeatedText() : `${added} has been added to your account.`,
      }),
    );
    sendEvent('transaction_speedBoost', { userId: getState().auth.user?.id, pack_id: id });
  };

interface Options {
  /**
   * Its price is what the order offers to pay, so pass the newest record.
   */
  fundProduct: FundProduct;
  onSuccess?: () => void;
}

/** Buys silver coins or crafting coins with nuvcoins. */
export const purchaseFundProduct =
  ({ fundProduct, onSuccess }: Options): Thunk =>
  (dispatch) =>
    dispatch(
      sendOrder({
        ...reconcileByPayment(priceOf(fundProduct)),
        slice: confirmBuyFundProductSlice,
        kind: 'buy coins',
        name: `fund product ${fundProduct.id}`,
        request: {
          method: 'POST',
          url: `balance/fund-costs/${fundProduct.id}`,
          body: JSON.stringify({ deruduvi: priceOf(fundProduct) }),
        },
        // Runs the caller's `onSuccess` first, which closes the sheet, and then returns the report
        // as a thunk for `sendOrder` instead of dispatching it here.
        onDone: (_, __, found) => {
          onSuccess?.();
          return reportSuccess(fundProduct, found);
        },
        failedTitle: t('notification_purchaseFailed', 'Purchase failed'),
        // The purchase may have been refused because the price has changed, so load the new one.
        refresh: () => dispatch(fetchFundProducts()),
      }),
    );
