import { analyticsTrackEvent } from '@/core/analytics/actions';
import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { MarketItemType } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { alreadySold } from '../deals/conflicts';
import { readOwnership } from '../deals/lookUps';
import { sendMarketOrder } from '../deals/sendMarketOrder';
import { itemKeyOf } from '../itemTemplate';
import { dollars } from '../prices';
import { sellItemSlice } from './slice';

interface Listing {
  /** Id of the card, sticker or pack, not of its template. */
  id: number;
  type: MarketItemType;
  /** In dollars, such as "4.50". */
  price: string;
  minOffer: number | null;
}

interface Callbacks {
  onListed: () => void;
  onRefused: () => void;
}

/** `explanation` replaces the success message's subtitle. Set by `reconcile`, not by the service. */
type Result = { explanation?: string } | undefined;

export const listItemForSale =
  (item: MarketItem, { id, type, price, minOffer }: Listing, { onListed, onRefused }: Callbacks): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      sendMarketOrder<Result, string>({
        slice: sellItemSlice,
        kind: 'list item',
        name: `sell ${itemKeyOf(item)}`,
        snapshot: price,
        // Use more than the item's id: the slice also identifies listings by number, so the two could be confused.
        key: itemKeyOf(item),
        request: { method: 'POST', url: 'market/list', body: JSON.stringify({ id, type, price, minOffer }) },
        reconcilesWhenRefused: true,
        reconcile: async (ask, _, isRefused) => {
          const ownership = await readOwnership(ask, { id: userId }, item);
          if (ownership === undefined) return UNKNOWN;
          // If the service refused, the item was already for sale, maybe at another price: the user may have listed it
          // on another phone.
          if (ownership === 'listed') return done(isRefused ? { explanation: listedBefore() } : undefined);
          // If the user no longer owns the item, assume that it was listed and has been sold. But if the service
          // refused to list it, the item was gone before.
          return ownership === 'notOwned' && !isRefused
            ? done({ explanation: alreadySold().reason })
            : NOT_DONE;
        },
        onDone: (result, listedPrice) => (dispatch) => {
          onListed();
          dispatch(
            addNotification({
              type: 'success',
              title: `Successfully listed ${type}`,
              subtitle:
                result?.explanation ??
                (listedPrice === price
                  ? `Your ${type} has been listed on the market for ${listedPrice} USD.`
                  : `${t('notification_listedAtEarlierPrice', 'You can still change the price. It’s currently')} ${dollars(listedPrice)}.`),
            }),
          );
          dispatch(analyticsTrackEvent('Item Listed on Market', userId));
        },
        failedTitle: 'Failed to list your item',
        onFailed: onRefused,
      }),
    );
  };

const listedBefore = () =>
  t('notification_listedBefore', 'It’s already for sale. Check that the price is right.');
