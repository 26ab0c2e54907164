import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/notices/slice';
import { userItemsChanged } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { sellSlice } from './slice';

/** Takes an item off the market. All that shows it is read again. */
export const delistMarketItem = (marketId: number) =>
  sellSlice.request({
    method: 'DELETE',
    url: `market/listed/${marketId}`,
    onSuccess: (): Thunk => (dispatch, getState) => {
      dispatch(analyticsTrackEvent('Item delisted from market', getState().auth.user?.id ?? ''));
      dispatch(
        addNotification({
          type: 'success',
          title: 'Successfully Removed',
          subtitle: 'Your card has been removed successfully',
        }),
      );
    },
    refresh: () => () => userItemsChanged(),
  });
