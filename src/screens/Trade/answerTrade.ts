import { notifyNoConnection } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { type AskingSlice, askThrough, dataOf } from '@/core/slices/ask';
import { userItemsChanged } from '@/data/queryHooks';
import type { Trade } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';

interface Answer {
  /** Counts the requests: while there are any, no other answer may be given. */
  slice: AskingSlice;
  tradeId: number;
  /** What the trade becomes: the maker cancels it, the other user accepts or declines it. */
  status: Exclude<Trade['status'], 'open'>;
  /** To the maker, with a refusal. */
  message?: string;
  onDone: () => AppAction;
}

/** What the service calls a refused or a withdrawn trade is for it to say: such a trade is neither of these. */
const hasBecome = (status: Answer['status'], now: string | undefined) =>
  status === 'accepted' ? now === status : now !== undefined && !['open', 'accepted'].includes(now);

/** Ends an open trade. What looks like a failure may be an earlier answer that got lost on its way back. */
export const answerTrade =
  ({ slice, tradeId, status, message, onDone }: Answer): Thunk =>
  async (dispatch) => {
    const ask = askThrough(slice, dispatch);
    const reply = await ask({
      method: 'PATCH',
      url: status === 'accepted' ? 'trade/accept-offer' : 'trade/decline-offer',
      body: JSON.stringify({ tradeId, message }),
    });
    // The items have changed hands, or an item has gone.
    userItemsChanged();
    if ('data' in reply || hasBecome(status, dataOf(await ask<Trade>({ url: `trade/${tradeId}` }))?.status)) {
      dispatch(onDone());
    } else if ('lost' in reply) dispatch(notifyNoConnection());
    else {
      const title = t('notification_notPossible', 'This is not possible');
      dispatch(addNotification({ type: 'error', title, subtitle: reply.refusal }));
    }
  };
