import { analyticsTrackEvent } from '@/core/analytics/actions';
import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import { listingEnded } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { soldBefore } from '../deals/conflicts';
import { placeOf } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { sellSlice } from './slice';

/** Takes an item off the market. */
export const delistMarketItem =
  (marketId: number, item: MarketItem, onRemoved?: () => void): Thunk =>
  (dispatch, getState) => {
    // The calling screen may not know yet that the listing is already being removed.
    if (getState().screens.market.Sell.busy.includes(marketId)) return;
    const { id = 0 } = getState().auth.user ?? {};
    dispatch(
      makeDeal({
        slice: sellSlice,
        kind: 'remove listing',
        name: `remove listing ${marketId}`,
        key: marketId,
        endsIt: true,
        request: { method: 'DELETE', url: `market/listed/${marketId}` },
        // The user may have removed it on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const place = await placeOf(ask, { id }, item);
          if (place === undefined) return UNKNOWN;
          if (place !== 'gone') return place === 'free' ? done() : NOT_DONE;
          listingEnded(marketId);
          return soldBefore();
        },
        onDone: () => (dispatch) => {
          listingEnded(marketId);
          onRemoved?.();
          dispatch(analyticsTrackEvent('Item delisted from market', id));
          dispatch(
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
