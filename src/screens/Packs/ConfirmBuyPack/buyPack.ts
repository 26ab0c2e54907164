import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { type AuthState, setUserFunds } from '@/core/session/slice';
import { refreshBoughtPacks } from '@/data/queryHooks';
import type { Funds, PackTemplate } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { priceOf } from '../price';
import { confirmBuyPackSlice, setBuyPackSuccess } from './slice';

interface Order {
  packTemplate: PackTemplate;
  /** 1 to 30. */
  amount: number;
  /** For the analytics alone. */
  userId?: number;
}

const boughtNotice = (amount: number) =>
  addNotification({
    type: 'success',
    title: amount === 1 ? 'Successfully bought pack' : 'Successfully bought packs',
    subtitle:
      amount === 1
        ? 'Your pack has been added to your inventory.'
        : 'Your packs have been added to your inventory.',
  });

const failedNotice = (amount: number, subtitle: string) =>
  addNotification({
    type: 'error',
    title: amount === 1 ? 'Could not buy pack.' : 'Could not buy packs.',
    subtitle,
  });

/** Buys packs and tells the user how it went. */
export const buyPack =
  (order: Order): Thunk =>
  (dispatch, getState) => {
    const { packTemplate, amount, userId } = order;
    const balanceBefore = getState().auth.funds;
    dispatch(
      confirmBuyPackSlice.request<number[]>({
        method: 'POST',
        url: 'packs/buy',
        body: JSON.stringify({ packTemplateId: packTemplate.id, amount }),
        onLoadStart: () => (then) => {
          then(setBuyPackSuccess({ success: false }));
          then(confirmBuyPackSlice.incrementLoading());
        },
        onSuccess:
          ([boughtPackId]) =>
          (then) => {
            refreshBoughtPacks();
            then(fetchUserFunds());
            then(boughtNotice(amount));
            sendEvent('Packs Purchased', userId === undefined ? { amount } : { amount, userId });
            then(setBuyPackSuccess({ success: true, boughtPackId, boughtPackTemplateId: packTemplate.id }));
          },
        onError:
          ({ response }) =>
          (then) => {
            then(failedNotice(amount, response ?? ''));
            then(setBuyPackSuccess({ success: false }));
          },
        onNoAnswer: () => clearUp(order, balanceBefore),
      }),
    );
  };

/**
 * The answer was lost, and the packs may have been bought or not. Sending the order again could buy them
 * twice; the balance tells whether they were paid for.
 */
function clearUp({ packTemplate, amount }: Order, before: AuthState['funds']): AppAction {
  const { costType } = packTemplate;
  const price = priceOf(packTemplate) * amount;
  const unknown = () =>
    failedNotice(
      amount,
      t('notification_purchaseUnknown', 'The connection was lost. Check your packs before you buy again.'),
    );

  return confirmBuyPackSlice.request<Funds>({
    url: 'user/funds',
    onSuccess: (funds) => (then) => {
      refreshBoughtPacks();
      then(setUserFunds(funds));
      const balance = before?.[costType];
      if (balance === undefined || price === 0) {
        then(unknown());
      } else if (balance - funds[costType] > price - 0.01) {
        then(boughtNotice(amount));
        then(setBuyPackSuccess({ success: true, boughtPackTemplateId: packTemplate.id }));
      } else {
        const subtitle = 'The connection was lost. Nothing was charged.';
        then(failedNotice(amount, t('notification_purchaseLost', subtitle)));
      }
    },
    onError: unknown,
    onNoAnswer: unknown,
  });
}
