import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/notices/slice';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { readListing } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { sellSlice } from './slice';

/** Takes an item off the market. All that shows it is read again. */
export const delistMarketItem =
  (marketId: number, onRemoved?: () => void): Thunk =>
  (dispatch, getState) => {
    // Whoever asks may still have the item as it was before.
    if (getState().screens.market.Sell.busy.includes(marketId)) return;
    const userId = getState().auth.user?.id ?? '';
    dispatch(
      makeDeal({
        slice: sellSlice,
        key: marketId,
        endsIt: true,
        request: { method: 'DELETE', url: `market/listed/${marketId}` },
        findOut: async (ask) => {
          const listing = await readListing(ask, marketId);
          return listing === undefined ? undefined : listing === null;
        },
        onDone: () => (then) => {
          onRemoved?.();
          then(analyticsTrackEvent('Item delisted from market', userId));
          then(
            addNotification({
              type: 'success',
              title: 'Successfully Removed',
              subtitle: 'Your card has been removed successfully',
            }),
          );
        },
        failedTitle: t('notification_notRemoved', 'Failed to remove your item'),
      }),
    );
  };
