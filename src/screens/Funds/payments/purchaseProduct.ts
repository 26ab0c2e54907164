import { addNotification } from '@/core/toasts/slice';
import type { Dispatch, Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { buyProduct, isUnfinished, type PurchaseOutcome } from '@/platform/purchases';
import { MINUTE } from '@/platform/time';
import { t } from '@/translations/t';
import { fundsSlice, type StoreProduct } from '../Home/slice';
import { creditReceipt, finishReceipt, setPayment } from './creditReceipt';
import { type KeptReceipt, keptReceipts } from './keptReceipts';

const setAtTill = fundsSlice.actions.SET_AT_TILL;

/** A store that never answers doesn't keep its till closed for longer. */
const PATIENCE = MINUTE;

/** What was paid for tells of itself once it is credited. */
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
    title: t('notification_purchaseOwned', 'Still processing'),
    subtitle: t(
      'notification_purchaseOwnedMessage',
      'Your last purchase of this is still going through. You weren’t charged this time.',
    ),
  }),
};

/** What the user has paid for and the store hasn't heard the end of. What it has refunded nobody will ever credit. */
async function findReceipt(
  userId: number,
  identifier: string,
  dispatch: Dispatch,
): Promise<KeptReceipt | undefined> {
  const kept = (await keptReceipts.of(userId)).find((receipt) => receipt.identifier === identifier);
  // The service has refused it all along. A store that doesn't answer may still have it.
  if (!kept?.isTold || kept.isCredited || (await isUnfinished(kept).catch(() => true))) return kept;
  await keptReceipts.remove(kept.id);
  dispatch(setPayment(kept, 'refunded'));
  return undefined;
}

/**
 * Buys a product in the platform's store, one at a time. What was paid for and not credited yet isn't paid for
 * again: its receipt is sent once more.
 */
export const purchaseProduct =
  ({ identifier }: Pick<StoreProduct, 'identifier'>): Thunk =>
  async (dispatch, getState) => {
    const { auth, screens } = getState();
    if (!auth.user || screens.funds.Home.atTill) return;
    const { id } = auth.user;
    dispatch(setAtTill(identifier));
    const leave = setTimeout(() => dispatch(setAtTill()), PATIENCE);

    const kept = await findReceipt(id, identifier, dispatch);
    if (kept && !kept.isCredited) {
      // Who asks wants to hear how it ends.
      dispatch(creditReceipt({ ...kept, isTold: false }));
    } else {
      // The store sells the next one only once it has heard of the last.
      if (kept) await finishReceipt(kept);
      crashReports.leaveBreadcrumb('Purchase Started');
      const outcome = await buyProduct(identifier, id);
      crashReports.leaveBreadcrumb(outcome === 'paid' ? 'Purchase Succeded' : 'Purchase Error');
      if (outcome !== 'paid') dispatch(addNotification(toasts[outcome]()));
    }
    clearTimeout(leave);
    dispatch(setAtTill());
  };
