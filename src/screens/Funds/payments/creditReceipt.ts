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
import { type KeptReceipt, keptReceipts } from './keptReceipts';

/** Between a refused post and the next one. After the last of them the receipt waits for the next start. */
const PAUSES = [1, 2, 4, 8, 15].map((seconds) => seconds * SECOND);

export const setPayment = ({ id, identifier }: KeptReceipt, state: Payment['state']) =>
  fundsSlice.actions.SET_PAYMENT({ id, identifier, state });

/** What the service asks for; absent members stay out of the text. */
function requestOf({ order, identifier }: KeptReceipt, proof: string, streamerId: number | null) {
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

/** Has a purchase credited, unless that is under way or belongs to another account. */
export const creditReceipt =
  (receipt: KeptReceipt): Thunk =>
  async (dispatch, getState) => {
    const { auth, notifications, screens } = getState();
    if (receipt.userId !== auth.user?.id) return;
    if (receipt.isCredited) {
      await finishReceipt(receipt);
      return;
    }
    const state = screens.funds.Home.payments[receipt.id]?.state;
    if (state === 'sending' || state === 'credited') return;
    // Whoever hasn't put away what the last try has said may not have seen it.
    const isUnread = notifications.some(({ id }) => id === receipt.id);
    if (isUnread) dispatch(clearNotification(receipt.id));
    dispatch(setPayment(receipt, 'sending'));
    dispatch(postReceipt(isUnread ? { ...receipt, isTold: false } : receipt));
  };

const postReceipt =
  (receipt: KeptReceipt, attempt = 0): Thunk =>
  async (dispatch, getState) => {
    const { endedSessions } = getState().auth;
    const proof = await proofOf(receipt);
    // Another account may be signed in by now.
    if (getState().auth.endedSessions !== endedSessions) return;
    crashReports.leaveBreadcrumb('Purchase Posting Reciept Started');
    const { selectedStreamer = null } = getState().screens.funds.Home;
    const failed = (error: Error) => notCredited(receipt, attempt, error);
    dispatch(
      fundsSlice.request<{ coins?: number }>({
        method: 'POST',
        ...requestOf(receipt, proof, selectedStreamer),
        onSuccess: (answer) => credited(receipt, Number(answer?.coins) || 0),
        onError: failed,
        onNoResponse: failed,
      }),
    );
  };

const credited =
  (receipt: KeptReceipt, coins: number): Thunk =>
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
        // Whoever has it could use it.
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
    await keptReceipts.note(id, { isCredited: true });
    await finishReceipt(receipt);
  };

/** Not before the purchase is credited: what is finished the store forgets. */
export async function finishReceipt(receipt: KeptReceipt): Promise<void> {
  try {
    await finishPurchase(receipt);
    await keptReceipts.remove(receipt.id);
  } catch (error) {
    logError('The store will hear at the next start that this was credited', receipt.identifier, error);
  }
}

const notCredited =
  (receipt: KeptReceipt, attempt: number, error: Error): Thunk =>
  async (dispatch, getState) => {
    crashReports.leaveBreadcrumb('Purchase Posting Reciept Failed');
    dispatch(fundsSlice.setError(error.message));
    const pause = PAUSES[attempt];
    const { endedSessions } = getState().auth;
    if (pause !== undefined) {
      setTimeout(() => {
        // Another account may be signed in by now.
        if (getState().auth.endedSessions === endedSessions) dispatch(postReceipt(receipt, attempt + 1));
      }, pause);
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
    await keptReceipts.note(receipt.id, { isTold: true });
  };

/** Keeps the receipt of what the store reports as paid, before anything else can go wrong. */
const takePurchase =
  (purchase: StorePurchase): Thunk =>
  async (dispatch, getState) => {
    const { auth, screens } = getState();
    const userId = purchase.buyer ?? auth.user?.id;
    // Nobody's yet: the store reports it again at the next start.
    if (userId === undefined) return;
    // What the store reports after that it hasn't heard of it.
    const isCredited = screens.funds.Home.payments[purchase.id]?.state === 'credited';
    await keptReceipts.add({ ...purchase, userId, isCredited });
    dispatch(creditKeptReceipts());
  };

const creditKeptReceipts = (): Thunk => async (dispatch, getState) => {
  const { user } = getState().auth;
  for (const receipt of user ? await keptReceipts.of(user.id) : []) dispatch(creditReceipt(receipt));
};

/** At every start: has credited what earlier ones have left, and whatever the store reports from now on. */
export const collectPurchases = (): AppAction => (dispatch) => {
  dispatch(creditKeptReceipts());
  watchPurchases((purchase) => dispatch(takePurchase(purchase))).catch((error) =>
    logInfo('The store can’t be reached', error),
  );
};
