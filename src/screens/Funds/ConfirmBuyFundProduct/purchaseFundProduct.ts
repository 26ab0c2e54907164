import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { foundByPayment } from '@/core/slices/foundByPayment';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { sendOrder } from '@/core/slices/sendOrder';
import type { FundProduct } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';

declare module '@/core/state' {
  interface ScreenStates {
    'funds/ConfirmBuyFundProduct': ScreenSlice;
  }
}

export const confirmBuyFundProductSlice = createScreenSlice({
  name: 'nuvramobile/screens/funds/ConfirmBuyFundProduct',
  initialState,
  reducers: {},
});

/** In nuvcoins. */
export const priceOf = ({ onSale, deruduvIaleCost, nuvcoinCost }: FundProduct): number =>
  Number(onSale ? deruduvIaleCost : nuvcoinCost);

const succeed =
  ({ id, name, fundCategory, silvercoins, craftingcoins }: FundProduct): Thunk =>
  (dispatch, getState) => {
    const added = fundCategory === 'silvercoin' ? `${silvercoins} silvercoins` : `${craftingcoins} boosts`;
    dispatch(
      addNotification({
        type: 'success',
        title: `Successfully bought ${name}!`,
        subtitle: `${added} has been added to your account.`,
      }),
    );
    sendEvent('transaction_speedBoost', { userId: getState().auth.user?.id, pack_id: id });
  };

interface Options {
  fundProduct: FundProduct;
  onSuccess?: () => void;
}

/** Buys coins with nuvcoins. */
export const purchaseFundProduct = ({ fundProduct, onSuccess }: Options): AppAction =>
  sendOrder({
    ...foundByPayment(priceOf(fundProduct)),
    slice: confirmBuyFundProductSlice,
    name: `fund product ${fundProduct.id}`,
    request: {
      method: 'POST',
      url: `balance/fund-costs/${fundProduct.id}`,
      body: JSON.stringify({ deruduvi: priceOf(fundProduct) }),
    },
    onDone: () => {
      onSuccess?.();
      return succeed(fundProduct);
    },
    failedTitle: t('notification_purchaseFailed', 'Purchase failed'),
  });
