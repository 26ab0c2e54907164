import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/toasts/slice';
import { listingEnded } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { placeOf } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { soldBefore } from '../deals/overtaken';
import { sellSlice } from './slice';

/** Takes an item off the market. All that shows it is read again. */
export const delistMarketItem =
  (marketId: number, item: MarketItem, onRemoved?: () => void): Thunk =>
  (dispatch, getState) => {
    // Whoever asks may still have the item as it was before.
    if (getState().screens.market.Sell.busy.includes(marketId)) return;
    const { id = 0 } = getState().auth.user ?? {};
    dispatch(
      makeDeal({
        slice: sellSlice,
        name: `remove listing ${marketId}`,
        key: marketId,
        endsIt: true,
        request: { method: 'DELETE', url: `market/listed/${marketId}` },
        // Another phone may have taken it down.
        looksWhenRefused: true,
        findOut: async (ask) => {
          const place = await placeOf(ask, { id }, item);
          if (place !== 'gone') return place && place === 'free';
          listingEnded(marketId);
          return soldBefore();
        },
        onDone: () => (then) => {
          listingEnded(marketId);
          onRemoved?.();
          then(analyticsTrackEvent('Item delisted from market', id));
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
