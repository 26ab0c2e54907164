import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
import { type Ask, askForAll, dataOf } from '@/core/slices/ask';
import { Overtaken } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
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
  /**
   * The user's packs of this kind, read before the order: should its answer get lost, they tell what became of it.
   * Without them they are read first.
   */
  ownedBefore?: readonly Pack[];
  /** For the analytics alone. */
  userId?: number;
}

interface Note {
  amount: number;
  /** The packs of this kind that the user had before. */
  ownedIds: number[];
}

/** Buys packs and tells the user how it went. */
export const buyPack =
  ({ packTemplate, amount, ownedBefore, userId }: Order): Thunk =>
  (dispatch) => {
    const readOwned = async (ask: Ask) => {
      const question = { url: 'packs/user', query: { categoryId: packTemplate.categoryId } };
      const owned = await askForAll(ask, question, ({ packs }: { packs: Pack[] }) => packs);
      return owned?.filter((pack) => pack.packTemplate?.id === packTemplate.id);
    };
    dispatch(setBuyPackSuccess({ success: false }));
    dispatch(
      sendOrder<number[], Note>({
        slice: confirmBuyPackSlice,
        name: `pack ${packTemplate.id}`,
        note: async (ask) => {
          // The service takes whatever a pack costs by then.
          const [offer, owned] = await Promise.all([
            ask<PackTemplate>({ url: `packs/template/${packTemplate.id}/` }).then(dataOf),
            ownedBefore ?? readOwned(ask),
          ]);
          if (offer && !costsNoMore(offer, packTemplate)) {
            return new Overtaken(t('label_priceChanged', 'The price has changed.'));
          }
          return offer && owned && { amount, ownedIds: owned.map(({ id }) => id) };
        },
        request: {
          method: 'POST',
          url: 'packs/buy',
          body: JSON.stringify({ packTemplateId: packTemplate.id, amount }),
        },
        // The balance moves for other reasons too; only the packs themselves tell whether they were bought.
        findOut: async (ask, { amount: ordered, ownedIds }) => {
          const news = (await readOwned(ask))?.flatMap(({ id }) => (ownedIds.includes(id) ? [] : id));
          if (news?.length === 0) return false;
          return news && news.length >= ordered ? news : undefined;
        },
        onDone:
          ([boughtPackId], { amount: bought }, found) =>
          (then) => {
            then(boughtNotice(packTemplate, bought, found === 'earlier'));
            sendEvent(
              'Packs Purchased',
              userId === undefined ? { amount: bought } : { amount: bought, userId },
            );
            then(setBuyPackSuccess({ success: true, boughtPackId, boughtPackTemplateId: packTemplate.id }));
          },
        failedTitle: amount === 1 ? 'Could not buy pack.' : 'Could not buy packs.',
        // Also after a refusal: a pack may have sold out, or its sale has ended.
        refresh: refreshBoughtPacks,
      }),
    );
  };

const costsNoMore = (now: PackTemplate, shown: PackTemplate) =>
  now.costType === shown.costType && priceOf(now) <= priceOf(shown);

function boughtNotice({ name }: PackTemplate, amount: number, isEarlier: boolean) {
  const isOne = amount === 1;
  const added = isOne
    ? 'Your pack has been added to your inventory.'
    : 'Your packs have been added to your inventory.';
  const earlier = t('notification_earlierOrderArrived', 'Your last order had gone through:');
  return addNotification({
    type: 'success',
    title: isOne ? 'Successfully bought pack' : 'Successfully bought packs',
    subtitle: isEarlier ? `${earlier} ${amount} × ${name}` : added,
  });
}
