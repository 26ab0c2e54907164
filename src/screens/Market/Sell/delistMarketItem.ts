import { analyticsTrackEvent } from '@/core/analytics/actions';
import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import { removeCachedListing } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { alreadySold } from '../deals/conflicts';
import { readOwnership } from '../deals/lookUps';
import { sendMarketOrder } from '../deals/sendMarketOrder';
import { sellSlice } from './slice';

export const delistMarketItem =
  (marketId: number, item: MarketItem, onRemoved?: () => void): Thunk =>
  (dispatch, getState) => {
    // Another screen may already be removing this listing or changing its price.
    if (getState().screens.market.Sell.busy.includes(marketId)) return;
    const { id = 0 } = getState().auth.user ?? {};
    dispatch(
      sendMarketOrder({
        slice: sellSlice,
        kind: 'remove listing',
        name: `remove listing ${marketId}`,
        key: marketId,
        removesFromList: true,
        request: { method: 'DELETE', url: `market/listed/${marketId}` },
        // A refusal may mean that the user has already removed the listing on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const ownership = await readOwnership(ask, { id }, item);
          if (ownership === undefined) return UNKNOWN;
          if (ownership !== 'notOwned') return ownership === 'unlisted' ? done() : NOT_DONE;
          removeCachedListing(marketId);
          return alreadySold();
        },
        onDone: () => (dispatch) => {
          removeCachedListing(marketId);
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
        failedTitle: t('notification_notRemoved', 'Couldn’t remove your listing'),
      }),
    );
  };
