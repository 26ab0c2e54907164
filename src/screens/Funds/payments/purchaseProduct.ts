import { addNotification } from '@/core/toasts/slice';
import type { Dispatch, Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { platformName } from '@/platform/device';
import { buyProduct, isUnfinished, type PurchaseOutcome } from '@/platform/purchases';
import { MINUTE } from '@/platform/time';
import { t } from '@/translations/t';
import { fundsSlice, type StoreProduct } from '../Home/slice';
import { creditReceipt, finishReceipt, setPayment } from './creditReceipt';
import { type PendingReceipt, pendingReceipts } from './pendingReceipts';

const setProductInCheckout = fundsSlice.actions.SET_AT_TILL;

/** If the store doesn't respond within this time, the user can start another purchase. */
const CHECKOUT_TIMEOUT = MINUTE;

/** Toasts by outcome. There is none for 'paid': the user gets a toast once the service has credited the purchase. */
const toasts: Record<Exclude<PurchaseOutcome, 'paid'>, () => { title: string; subtitle: string }> = {
  cancelled: () => ({
    title: 'Purchase cancelled',
    subtitle: 'Your purchase has been cancelled.',
  }),
  notAllowed: () => ({
    title: 'Purchase cancelled',
    subtitle: 'This device is not allowed to make purchases. Please check restrictions on device',
  }),
  pending: () => ({
    title: t('notification_purchasePending', 'Waiting for approval'),
    subtitle: t('notification_purchasePendingMessage', 'It’s yours as soon as the payment is approved.'),
  }),
  owned: () => ({
    title: t('notification_purchaseOwned', 'Can’t buy this again yet'),
    subtitle: t(
      'notification_purchaseOwnedMessage',
      'Your earlier purchase is still being processed. You weren’t charged again.',
    ),
  }),
};

/** Finds the receipt of an unfinished purchase. Removes it if the purchase turns out to have been refunded. */
async function findReceipt(
  userId: number,
  identifier: string,
  dispatch: Dispatch,
): Promise<PendingReceipt | undefined> {
  const kept = (await pendingReceipts.of(userId)).find((receipt) => receipt.identifier === identifier);
  // If crediting a purchase keeps failing, it may have been refunded, so ask the store. If the store can't be reached,
  // keep the receipt.
  if (!kept?.isTold || kept.isCredited || (await isUnfinished(kept).catch(() => true))) return kept;
  await pendingReceipts.remove(kept.id);
  dispatch(setPayment(kept, 'refunded'));
  return undefined;
}

/**
 * Buys a product in the phone's store. If an earlier purchase of the product is paid but not credited, sends its
 * receipt again instead, so that the user doesn't pay twice.
 */
export const purchaseProduct =
  ({ identifier }: Pick<StoreProduct, 'identifier'>): Thunk =>
  async (dispatch, getState) => {
    const { auth, screens } = getState();
    if (!auth.user || screens.funds.Home.productInCheckout) return;
    const { id } = auth.user;
    dispatch(setProductInCheckout(identifier));
    const timeout = setTimeout(() => dispatch(setProductInCheckout()), CHECKOUT_TIMEOUT);

    const kept = await findReceipt(id, identifier, dispatch);
    if (kept && !kept.isCredited) {
      // The user has pressed the button again, so report the outcome again too.
      dispatch(creditReceipt({ ...kept, isTold: false }));
    } else {
      // The store doesn't sell a product again until its last purchase is finished.
      if (kept) await finishReceipt(kept);
      crashReports.leaveBreadcrumb('Purchase Started');
      const outcome = await buyProduct(identifier, id);
      if (platformName === 'ios' && outcome !== 'notAllowed')
        crashReports.leaveBreadcrumb('Purchase Response From Apple');
      crashReports.leaveBreadcrumb(outcome === 'paid' ? 'Purchase Succeded' : 'Purchase Error');
      if (outcome !== 'paid') dispatch(addNotification(toasts[outcome]()));
    }
    clearTimeout(timeout);
    dispatch(setProductInCheckout());
  };
