import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/notices/slice';
import type { MarketItemType } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { placeOf } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { itemKeyOf } from '../itemTemplate';
import { sellItemSlice } from './slice';

interface Listing {
  /** The item's. */
  id: number;
  type: MarketItemType;
  /** As typed, in dollars. */
  price: string;
  minOffer: number | null;
}

interface Answers {
  onListed: () => void;
  onRefused: () => void;
}

/** Puts one of the user's items up for sale. */
export const listItemForSale =
  (item: MarketItem, { id, type, price, minOffer }: Listing, { onListed, onRefused }: Answers): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      makeDeal({
        slice: sellItemSlice,
        name: `sell ${itemKeyOf(item)}`,
        note: price,
        // Listings share the slice, and may have the same id.
        key: itemKeyOf(item),
        request: { method: 'POST', url: 'market/list', body: JSON.stringify({ id, type, price, minOffer }) },
        // What is gone has been listed, and sold already.
        findOut: async (ask) => {
          const place = await placeOf(ask, { id: userId }, item);
          return place && place !== 'free';
        },
        onDone: (_, listedPrice) => (then) => {
          onListed();
          then(
            addNotification({
              type: 'success',
              title: `Successfully listed ${type}`,
              subtitle: `Your ${type} has been listed on the market for ${listedPrice} USD.`,
            }),
          );
          then(analyticsTrackEvent('Item Listed on Market', userId));
        },
        failedTitle: 'Failed to list your item',
        onFailed: onRefused,
      }),
    );
  };
