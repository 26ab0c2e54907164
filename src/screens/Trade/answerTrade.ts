import { notifyNoConnection } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import type { createScreenSlice } from '@/core/slices/createScreenSlice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Trade } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';

interface Answer {
  /** Counts the requests: while there are any, no other answer may be given. */
  slice: Pick<ReturnType<typeof createScreenSlice>, 'request'>;
  tradeId: number;
  /** What the trade becomes: the maker cancels it, the other user accepts or declines it. */
  status: Exclude<Trade['status'], 'open'>;
  /** To the maker, with a refusal. */
  message?: string;
  onDone: () => AppAction;
}

/** Ends an open trade. What looks like a failure may be an earlier answer that got lost on its way back. */
export const answerTrade = ({ slice, tradeId, status, message, onDone }: Answer): AppAction => {
  const unlessDone = (otherwise: () => AppAction) =>
    slice.request<Trade>({
      url: `trade/${tradeId}`,
      onSuccess: (trade) => (trade.status === status ? onDone() : otherwise()),
      onError: otherwise,
      onNoAnswer: otherwise,
    });
  return slice.request({
    method: 'PATCH',
    url: status === 'accepted' ? 'trade/accept-offer' : 'trade/decline-offer',
    body: JSON.stringify({ tradeId, message }),
    onSuccess: onDone,
    onError: ({ response, message: reason }) =>
      unlessDone(() =>
        addNotification({
          type: 'error',
          title: t('notification_notPossible', 'This is not possible'),
          subtitle: response || reason,
        }),
      ),
    onNoAnswer: () => unlessDone(notifyNoConnection),
    // The items have changed hands, or an item has gone.
    refresh: () => () => userItemsChanged(),
  });
};
