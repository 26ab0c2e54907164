import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/toasts/slice';
import type { MarketItemType } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { placeOf } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { itemKeyOf } from '../itemTemplate';
import { dollars } from '../prices';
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

/** By another phone of the user's, perhaps at another price, or by a request that the network has repeated. */
const BEFORE = 'before';

/** Puts one of the user's items up for sale. */
export const listItemForSale =
  (item: MarketItem, { id, type, price, minOffer }: Listing, { onListed, onRefused }: Answers): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      makeDeal<unknown, string>({
        slice: sellItemSlice,
        name: `sell ${itemKeyOf(item)}`,
        note: price,
        // Listings share the slice, and may have the same id.
        key: itemKeyOf(item),
        request: { method: 'POST', url: 'market/list', body: JSON.stringify({ id, type, price, minOffer }) },
        looksWhenRefused: true,
        findOut: async (ask, _, isRefused) => {
          const place = await placeOf(ask, { id: userId }, item);
          if (place === 'listed' && isRefused) return BEFORE;
          // What is gone has been listed, and sold already; or it was gone before.
          return place && (place === 'listed' || (place === 'gone' && !isRefused));
        },
        onDone: (state, listedPrice) => (then) => {
          onListed();
          then(
            addNotification({
              type: 'success',
              title: `Successfully listed ${type}`,
              subtitle:
                state === BEFORE
                  ? t('notification_listedBefore', 'It’s already for sale. Check that the price is right.')
                  : listedPrice === price
                    ? `Your ${type} has been listed on the market for ${listedPrice} USD.`
                    : `${t('notification_listedAtEarlierPrice', 'You can still change the price. Your earlier try set it to')} ${dollars(listedPrice)}.`,
            }),
          );
          then(analyticsTrackEvent('Item Listed on Market', userId));
        },
        failedTitle: 'Failed to list your item',
        onFailed: onRefused,
      }),
    );
  };
