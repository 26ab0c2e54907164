import { sendEvent } from '@/core/analytics/sendEvent';
import { type Ask, askForAll, dataOf, saysNothing } from '@/core/slices/ask';
import { hasPaid } from '@/core/slices/foundByPayment';
import { Overtaken } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { refreshBoughtPacks } from '@/data/queryHooks';
import type { Pack, PackTemplate } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { priceOf } from '../price';
import { confirmBuyPackSlice, setBuyPackSuccess } from './slice';

interface Order {
  /** As it was shown: nobody pays more than that. */
  packTemplate: PackTemplate;
  /** 1 to 30. */
  amount: number;
  /** For the analytics alone. */
  userId?: number;
}

interface Note {
  amount: number;
  /** How many unopened packs the user had before. */
  packs: number;
  /** Of all that were ordered. */
  price: number;
  /** How many payments there had been. */
  total: number;
}

/** Buys packs and tells the user how it went. */
export const buyPack =
  ({ packTemplate, amount, userId }: Order): Thunk =>
  (dispatch) => {
    const { id, categoryId } = packTemplate;
    // Two small answers: the packs themselves may be hundreds.
    const askTotals = (ask: Ask) =>
      [
        ask<{ total: number }>({ url: 'packs/count', query: { categoryId } }),
        ask<{ total: number }>({ url: 'user/transactions', query: { page: 1 } }),
      ] as const;
    dispatch(setBuyPackSuccess({ success: false }));
    dispatch(
      sendOrder<number[], Note>({
        slice: confirmBuyPackSlice,
        name: `pack ${id}`,
        payment: { costType: packTemplate.costType, price: priceOf(packTemplate) * amount },
        isFoundByPayment: true,
        note: async (ask) => {
          // The service takes whatever a pack costs by then.
          const offer = ask<PackTemplate>({ url: `packs/template/${id}/` });
          const replies = await Promise.all([offer, ...askTotals(ask)]);
          for (const reply of replies) {
            if ('refusal' in reply && !saysNothing(reply)) return new Overtaken(reply.refusal);
          }
          const [now, packs, payments] = replies;
          if (!('data' in now && 'data' in packs && 'data' in payments)) return undefined;
          if (!costsNoMore(now.data, packTemplate)) {
            return new Overtaken(t('label_priceChanged', 'The price has changed.'));
          }
          const price = priceOf(now.data) * amount;
          return { amount, packs: packs.data.total, price, total: payments.data.total };
        },
        request: {
          method: 'POST',
          url: 'packs/buy',
          body: JSON.stringify({ packTemplateId: id, amount }),
        },
        findOut: async (ask, before) => {
          const [packs, payments] = (await Promise.all(askTotals(ask))).map(dataOf);
          if (!packs || !payments) return undefined;
          // What is free may leave no payment.
          if (payments.total <= before.total) return before.price > 0 ? false : undefined;
          // They may have been opened since, or something else has been paid for.
          if (packs.total < before.packs + before.amount) return undefined;
          if (!(await hasPaid(ask, before, packTemplate.costType))) return undefined;
          const question = { url: 'packs/user', query: { categoryId } };
          const owned = await askForAll(ask, question, (answer: { packs: Pack[] }) => answer.packs);
          const ofKind = owned?.filter((pack) => pack.packTemplate?.id === id) ?? [];
          // Which of them are new doesn't matter: they are all alike.
          return ofKind.length < before.amount ? undefined : ofKind.map((pack) => pack.id);
        },
        onDone:
          ([boughtPackId], { amount: bought }, found) =>
          (then) => {
            then(boughtToast(packTemplate, bought, found === 'earlier'));
            sendEvent(
              'Packs Purchased',
              userId === undefined ? { amount: bought } : { amount: bought, userId },
            );
            then(setBuyPackSuccess({ success: true, boughtPackId, boughtPackTemplateId: id }));
          },
        failedTitle: amount === 1 ? 'Could not buy pack.' : 'Could not buy packs.',
        // Also after a refusal: a pack may have sold out, or its sale has ended.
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
