import { sendEvent } from '@/core/analytics/sendEvent';
import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { setUserFunds } from '@/core/session/slice';
import { refreshBoughtPacks } from '@/data/queryHooks';
import type { Funds, Pack, PackTemplate } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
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

const failedNotice = (amount: number, subtitle: string) =>
  addNotification({
    type: 'error',
    title: amount === 1 ? 'Could not buy pack.' : 'Could not buy packs.',
    subtitle,
  });

const succeed =
  ({ packTemplate, amount, userId }: Order, boughtPackId: number | undefined): Thunk =>
  (dispatch) => {
    dispatch(fetchUserFunds());
    dispatch(
      addNotification({
        type: 'success',
        title: amount === 1 ? 'Successfully bought pack' : 'Successfully bought packs',
        subtitle:
          amount === 1
            ? 'Your pack has been added to your inventory.'
            : 'Your packs have been added to your inventory.',
      }),
    );
    sendEvent('Packs Purchased', userId === undefined ? { amount } : { amount, userId });
    dispatch(setBuyPackSuccess({ success: true, boughtPackId, boughtPackTemplateId: packTemplate.id }));
  };

/** Buys packs and tells the user how it went. */
export const buyPack = (order: Order): AppAction => {
  const { packTemplate, amount } = order;
  return confirmBuyPackSlice.request<number[]>({
    method: 'POST',
    url: 'packs/buy',
    body: JSON.stringify({ packTemplateId: packTemplate.id, amount }),
    onLoadStart: () => (dispatch) => {
      dispatch(setBuyPackSuccess({ success: false }));
      dispatch(confirmBuyPackSlice.incrementLoading());
    },
    onSuccess: ([boughtPackId]) => succeed(order, boughtPackId),
    onError:
      ({ response }) =>
      (dispatch) => {
        dispatch(failedNotice(amount, response ?? ''));
        dispatch(setBuyPackSuccess({ success: false }));
      },
    // An order that was given up after a long wait may still be carried out: then the packs tell nothing yet.
    onNoAnswer: ({ name }) => findOut(name === 'AbortError' ? { ...order, ownedBefore: undefined } : order),
    // A refusal often means that the store has changed: a pack has sold out, or its sale has ended.
    refresh: () => () => refreshBoughtPacks(),
  });
};

const unknownOutcome = () =>
  addNotification({
    type: 'error',
    title: t('notification_noConnection', 'No connection'),
    subtitle: t('notification_checkPacks', 'Check your packs before you buy again.'),
  });

/** The answer was lost, and the packs may have been bought or not. Sending the order again could buy them twice. */
const findOut = (order: Order): AppAction =>
  confirmBuyPackSlice.request<Funds>({
    url: 'user/funds',
    onSuccess: (funds) => (dispatch) => {
      dispatch(setUserFunds(funds));
      dispatch(order.ownedBefore ? lookForNewPacks(order, order.ownedBefore) : unknownOutcome());
    },
    onError: unknownOutcome,
    onNoAnswer: unknownOutcome,
  });

/** The balance moves for other reasons too; only the packs themselves tell whether they were bought. */
function lookForNewPacks(
  order: Order,
  before: readonly Pack[],
  found: readonly Pack[] = [],
  page = 1,
): AppAction {
  const { packTemplate, amount } = order;
  return confirmBuyPackSlice.request<{ packs: Pack[] }>({
    url: 'packs/user',
    query: { categoryId: packTemplate.categoryId, page },
    onSuccess: ({ packs }) => {
      const listed = recordsOf(packs);
      if (listed.length > 0) return lookForNewPacks(order, before, [...found, ...listed], page + 1);

      const known = new Set(before.map(({ id }) => id));
      const news = found.filter((pack) => pack.packTemplate?.id === packTemplate.id && !known.has(pack.id));
      if (news.length >= amount) return succeed(order, news[0]?.id);
      if (news.length > 0) return unknownOutcome();
      return failedNotice(
        amount,
        t('notification_purchaseLost', 'The connection was lost. Nothing was charged.'),
      );
    },
    onError: unknownOutcome,
    onNoAnswer: unknownOutcome,
  });
}
