import { sendEvent } from '@/core/analytics/sendEvent';
import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { reconcilePayment } from '@/core/orders/reconcileByPayment';
import { sendOrder } from '@/core/orders/sendOrder';
import { type Ask, askAllPages, dataOf, isInconclusive } from '@/core/slices/ask';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { refreshBoughtPacks } from '@/data/queryHooks';
import type { Pack, PackTemplate } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { priceOf } from '../price';
import { confirmBuyPackSlice, setBuyPackSuccess } from './slice';

interface Purchase {
  /** The template that the user has seen. If the pack costs more by now, it isn't bought. */
  packTemplate: PackTemplate;
  /** 1 to 30. */
  amount: number;
  /** For analytics. */
  userId?: number;
}

interface Snapshot {
  amount: number;
  /** How many unopened packs the user had in the pack's category before the purchase. */
  packs: number;
  /** Total price of the ordered packs. */
  price: number;
  /** How many transactions the user had before the purchase. */
  total: number;
}

export const buyPack =
  ({ packTemplate, amount, userId }: Purchase): Thunk =>
  (dispatch) => {
    const { id, categoryId } = packTemplate;
    // Doesn't load the packs themselves: there may be hundreds.
    const askTotals = (ask: Ask) =>
      [
        ask<{ total: number }>({ url: 'packs/count', query: { categoryId } }),
        ask<{ total: number }>({ url: 'user/transactions', query: { page: 1 } }),
      ] as const;
    dispatch(setBuyPackSuccess({ success: false }));
    dispatch(
      sendOrder<number[], Snapshot>({
        slice: confirmBuyPackSlice,
        kind: 'buy packs',
        name: `pack ${id}`,
        payment: { costType: packTemplate.costType, price: priceOf(packTemplate) * amount },
        reconcilesByPayment: true,
        snapshot: async (ask) => {
          // The service charges the current price, which may be higher than the one shown.
          const offer = ask<PackTemplate>({ url: `packs/template/${id}/` });
          const replies = await Promise.all([offer, ...askTotals(ask)]);
          for (const reply of replies) {
            if ('refusal' in reply && !isInconclusive(reply)) return new Conflict(reply.refusal);
          }
          const [now, packs, payments] = replies;
          if (!('data' in now && 'data' in packs && 'data' in payments)) return undefined;
          if (!costsNoMore(now.data, packTemplate)) {
            return new Conflict(t('label_priceChanged', 'The price has changed.'));
          }
          const price = priceOf(now.data) * amount;
          return { amount, packs: packs.data.total, price, total: payments.data.total };
        },
        request: {
          method: 'POST',
          url: 'packs/buy',
          body: JSON.stringify({ packTemplateId: id, amount }),
        },
        reconcile: async (ask, before) => {
          const [packs, payments] = (await Promise.all(askTotals(ask))).map(dataOf);
          if (!packs || !payments) return UNKNOWN;
          // Without a new transaction, nothing was bought. But free packs may not show up as transactions.
          if (payments.total <= before.total) return before.price > 0 ? NOT_DONE : UNKNOWN;
          // Some of the bought packs may have been opened already, or the new transaction was for something else.
          if (packs.total < before.packs + before.amount) return UNKNOWN;
          const payment = await reconcilePayment(ask, before, packTemplate.costType);
          if (payment === NOT_DONE || payment === UNKNOWN) return UNKNOWN;
          const question = { url: 'packs/user', query: { categoryId } };
          const owned = await askAllPages(ask, question, (response: { packs: Pack[] }) => response.packs);
          const ofKind = owned?.filter((pack) => pack.packTemplate?.id === id) ?? [];
          if (ofKind.length < before.amount) return UNKNOWN;
          // These may include packs from before the purchase. That makes no difference: packs of the same template are
          // alike.
          return done(ofKind.map((pack) => pack.id));
        },
        onDone:
          ([boughtPackId], { amount: bought }, found) =>
          (dispatch) => {
            dispatch(boughtToast(packTemplate, bought, found === 'earlier' || bought !== amount));
            sendEvent(
              'Packs Purchased',
              userId === undefined ? { amount: bought } : { amount: bought, userId },
            );
            dispatch(setBuyPackSuccess({ success: true, boughtPackId, boughtPackTemplateId: id }));
          },
        failedTitle: amount === 1 ? 'Could not buy pack.' : 'Could not buy packs.',
        // Refetches packs after a refusal too: the pack may be sold out, or its sale may have ended.
        refresh: refreshBoughtPacks,
      }),
    );
  };

const costsNoMore = (now: PackTemplate, shown: PackTemplate) =>
  now.costType === shown.costType && priceOf(now) <= priceOf(shown);

function boughtToast({ name }: PackTemplate, amount: number, isEarlier: boolean) {
  const isOne = amount === 1;
  const added = isOne
    ? 'Your pack has been added to your inventory.'
    : 'Your packs have been added to your inventory.';
  return addNotification({
    type: 'success',
    title: isOne ? 'Successfully bought pack' : 'Successfully bought packs',
    subtitle: isEarlier ? `${amount} × ${name}. ${notRepeatedText()}` : added,
  });
}
