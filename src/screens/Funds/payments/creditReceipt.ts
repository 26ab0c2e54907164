import { analyticsRevenueEvent } from '@/core/analytics/actions';
import { fetchUserFunds } from '@/core/session/operations';
import { addNotification, clearNotification } from '@/core/toasts/slice';
import { refreshBoughtPacks } from '@/data/queryHooks';
import type { AppAction, Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { platformName } from '@/platform/device';
import { logError, logInfo } from '@/platform/log';
import { finishPurchase, proofOf, type StorePurchase, watchPurchases } from '@/platform/purchases';
import { SECOND } from '@/platform/time';
import { fetchProducts, fundsSlice, type Payment } from '../Home/slice';
import { type PendingReceipt, pendingReceipts } from './pendingReceipts';

/**
 * Delays before each retry. After the last one, the receipt waits for the next call of `creditReceipt`, such as when
 * the user presses TRY AGAIN or restarts the app.
 */
const RETRY_DELAYS = [1, 2, 4, 8, 15].map((seconds) => seconds * SECOND);

export const setPayment = ({ id, identifier }: PendingReceipt, state: Payment['state']) =>
  fundsSlice.actions.SET_PAYMENT({ id, identifier, state });

/** Purchases with a gift code may have no `order` number: then `JSON.stringify` leaves it out. */
function creditRequestOf({ order, identifier }: PendingReceipt, proof: string, streamerId: number | null) {
  return platformName === 'ios'
    ? {
        url: 'balance/apple/iap',
        body: JSON.stringify({ transactionReceipt: proof, transactionIdentifier: order, streamerId }),
      }
    : {
        url: 'balance/google/iap',
        body: JSON.stringify({ purchaseToken: proof, orderId: order, productId: identifier, streamerId }),
      };
}

export const creditReceipt =
  (receipt: PendingReceipt): Thunk =>
  async (dispatch, getState) => {
    const { auth, notifications, screens } = getState();
    if (receipt.userId !== auth.user?.id) return;
    if (receipt.isCredited) {
      await finishReceipt(receipt);
      return;
    }
    const state = screens.funds.Home.payments[receipt.id]?.state;
    if (state === 'sending' || state === 'credited') return;
    // If the toast of the last try is still open, the user may not have seen it. Close it, and report the new outcome.
    const isUnread = notifications.some(({ id }) => id === receipt.id);
    if (isUnread) dispatch(clearNotification(receipt.id));
    dispatch(setPayment(receipt, 'sending'));
    dispatch(postReceipt(isUnread ? { ...receipt, isTold: false } : receipt));
  };

const postReceipt =
  (receipt: PendingReceipt, attempt = 0): Thunk =>
  async (dispatch, getState) => {
    const { endedSessions } = getState().auth;
    const proof = await proofOf(receipt);
    // Stop if the user has signed out or switched accounts while the proof of payment was loading.
    if (getState().auth.endedSessions !== endedSessions) return;
    crashReports.leaveBreadcrumb('Purchase Posting Reciept Started');
    const { selectedStreamer = null } = getState().screens.funds.Home;
    const failed = (error: Error) => handleNotCredited(receipt, attempt, error);
    dispatch(
      fundsSlice.request<{ coins?: number }>({
        method: 'POST',
        ...creditRequestOf(receipt, proof, selectedStreamer),
        onSuccess: (response) => handleCredited(receipt, Number(response?.coins) || 0),
        onError: failed,
        onNoResponse: failed,
      }),
    );
  };

const handleCredited =
  (receipt: PendingReceipt, coins: number): Thunk =>
  async (dispatch, getState) => {
    crashReports.leaveBreadcrumb('Purchase Posting Reciept Suceeded');
    const { id, identifier, userId } = receipt;
    const { funds, bundles, productDetails } = getState().screens.funds.Home;
    dispatch(setPayment(receipt, 'credited'));
    dispatch(
      analyticsRevenueEvent({
        cost: [...funds, ...bundles].find((product) => product.identifier === identifier)?.cost ?? 0,
        coins,
        identifier,
        // Never send the receipt to analytics: anyone who has it could use it.
        receipt: '',
        userId,
        currencyCode: productDetails[identifier]?.currencyCode,
      }),
    );
    refreshBoughtPacks();
    dispatch(fetchProducts());
    dispatch(fetchUserFunds());
    dispatch(
      addNotification({
        type: 'success',
        title: 'Purchase successful',
        subtitle:
          coins > 0 ? `Your account has been credited with ${coins} coins!` : 'Your balance has been updated',
      }),
    );
    await pendingReceipts.update(id, { isCredited: true });
    await finishReceipt(receipt);
  };

/** Call only after the purchase has been credited: the store forgets finished purchases. */
export async function finishReceipt(receipt: PendingReceipt): Promise<void> {
  try {
    await finishPurchase(receipt);
    await pendingReceipts.remove(receipt.id);
  } catch (error) {
    logError(
      'A credited purchase couldn’t be finished in the store. The app will retry at its next start',
      receipt.identifier,
      error,
    );
  }
}

const handleNotCredited =
  (receipt: PendingReceipt, attempt: number, error: Error): Thunk =>
  async (dispatch, getState) => {
    crashReports.leaveBreadcrumb('Purchase Posting Reciept Failed');
    dispatch(fundsSlice.setError(error.message));
    const delay = RETRY_DELAYS[attempt];
    const { endedSessions } = getState().auth;
    if (delay !== undefined) {
      setTimeout(() => {
        // Only retry if the user hasn't signed out or switched accounts since the last try.
        if (getState().auth.endedSessions === endedSessions) dispatch(postReceipt(receipt, attempt + 1));
      }, delay);
      return;
    }
    crashReports.leaveBreadcrumb('Purchase Retry Posting Reciept Failed');
    logError('purchaseProductSuccessful retrying failed', receipt.identifier, error);
    dispatch(setPayment(receipt, 'waiting'));
    if (receipt.isTold) return;
    dispatch(
      addNotification({
        id: receipt.id,
        type: 'error',
        title: 'Purchase unsuccessful',
        subtitle: 'Payment was successful but your account was not credited, please contact support.',
        sticky: true,
      }),
    );
    await pendingReceipts.update(receipt.id, { isTold: true });
  };

/** Saves the receipt of a paid purchase before anything else can go wrong, and then credits the purchase. */
const savePurchase =
  (purchase: StorePurchase): Thunk =>
  async (dispatch, getState) => {
    const { auth, screens } = getState();
    const userId = purchase.buyer ?? auth.user?.id;
    // No one is signed in. The store will report the purchase again later.
    if (userId === undefined) return;
    // The store keeps reporting a credited purchase until it is finished. Don't credit it again.
    const isCredited = screens.funds.Home.payments[purchase.id]?.state === 'credited';
    await pendingReceipts.add({ ...purchase, userId, isCredited });
    dispatch(creditPendingReceipts());
  };

const creditPendingReceipts = (): Thunk => async (dispatch, getState) => {
  const { user } = getState().auth;
  for (const receipt of user ? await pendingReceipts.of(user.id) : []) dispatch(creditReceipt(receipt));
};

/** Credits paid purchases that haven't been credited yet, and those that the store reports from now on. */
export const startCreditingPurchases = (): AppAction => (dispatch) => {
  dispatch(creditPendingReceipts());
  watchPurchases((purchase) => dispatch(savePurchase(purchase))).catch((error) =>
    logInfo('Couldn’t connect to the store', error),
  );
};
