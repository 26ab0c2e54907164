import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
import { type Ask, askForAll } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import { refreshBoughtPacks } from '@/data/queryHooks';
import type { Pack, PackTemplate } from '@/data/records';
import type { Thunk } from '@/network/types';
import { confirmBuyPackSlice, setBuyPackSuccess } from './slice';

interface Order {
  packTemplate: PackTemplate;
  /** 1 to 30. */
  amount: number;
  /** The user's packs of this kind, read before the order: should its answer get lost, they tell what became of it. */
  ownedBefore?: readonly Pack[];
  /** For the analytics alone. */
  userId?: number;
}

/** Buys packs and tells the user how it went. */
export const buyPack =
  (order: Order): Thunk =>
  (dispatch) => {
    const { packTemplate, amount, userId } = order;
    const isOne = amount === 1;
    dispatch(setBuyPackSuccess({ success: false }));
    dispatch(
      sendOrder<number[]>({
        slice: confirmBuyPackSlice,
        request: {
          method: 'POST',
          url: 'packs/buy',
          body: JSON.stringify({ packTemplateId: packTemplate.id, amount }),
        },
        findOut: (ask) => findBought(order, ask),
        onDone:
          ([boughtPackId]) =>
          (then) => {
            then(
              addNotification({
                type: 'success',
                title: isOne ? 'Successfully bought pack' : 'Successfully bought packs',
                subtitle: isOne
                  ? 'Your pack has been added to your inventory.'
                  : 'Your packs have been added to your inventory.',
              }),
            );
            sendEvent('Packs Purchased', userId === undefined ? { amount } : { amount, userId });
            then(setBuyPackSuccess({ success: true, boughtPackId, boughtPackTemplateId: packTemplate.id }));
          },
        failedTitle: isOne ? 'Could not buy pack.' : 'Could not buy packs.',
        // Also after a refusal: a pack may have sold out, or its sale has ended.
        refresh: refreshBoughtPacks,
      }),
    );
  };

/** The balance moves for other reasons too; only the packs themselves tell whether they were bought. */
async function findBought(
  { packTemplate: { id: templateId, categoryId }, amount, ownedBefore }: Order,
  ask: Ask,
): Promise<number[] | false | undefined> {
  if (!ownedBefore) return undefined;
  const question = { url: 'packs/user', query: { categoryId } };
  const owned = await askForAll(ask, question, ({ packs }: { packs: Pack[] }) => packs);
  if (!owned) return undefined;
  const known = new Set(ownedBefore.map(({ id }) => id));
  const news = owned.filter(({ id, packTemplate }) => packTemplate?.id === templateId && !known.has(id));
  if (news.length === 0) return false;
  return news.length < amount ? undefined : news.map(({ id }) => id);
}
