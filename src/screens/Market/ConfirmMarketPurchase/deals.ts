import { addNotification } from '@/core/notices/slice';
import type { MarketListing } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { holdsItem, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { sentAmount } from '../prices';
import { confirmMarketPurchaseSlice } from './slice';

interface Offered extends Pick<MarketListing, 'marketId' | 'price'> {
  /** As far as it is known: should the answer get lost, its item tells what became of the purchase. */
  listing?: MarketListing;
  /** The service has answered, whatever it said. */
  onAnswer: () => void;
}

interface Purchase extends Offered {
  onBought?: () => void;
  onRefused?: () => void;
}

const failed =
  (title: string, onAnswer: () => void) =>
  (subtitle: string): AppAction => {
    onAnswer();
    return addNotification({ type: 'error', title, subtitle });
  };

/** The service reads the values of these two calls in the query as well as in the body. */
const inBoth = (values: object) => ({ query: { ...values }, body: JSON.stringify(values) });

/** Buys a listed item at its price. */
export const buyItem =
  ({ marketId, price, listing, onAnswer, onBought, onRefused }: Purchase): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      makeDeal({
        slice: confirmMarketPurchaseSlice,
        id: marketId,
        request: { method: 'POST', url: 'market/buy', ...inBoth({ marketId, price }) },
        wasMade: async (ask) => listing && holdsItem(ask, userId, listing),
        onMade: () => (then) => {
          then(
            addNotification({
              type: 'success',
              title: 'Item purchased',
              subtitle: 'You have successfully purchased this item!',
            }),
          );
          onAnswer();
          onBought?.();
        },
        onFailed: failed('Item purchase failed', () => {
          onAnswer();
          onRefused?.();
        }),
      }),
    );
  };

/** Offers the seller another price. Whether it is a fair one, or one at all, is for the service to say. */
export const offerPrice = ({ marketId, price, typed, onAnswer }: Offered & { typed: string }): AppAction => {
  const counterPrice = sentAmount(typed) || undefined;
  return makeDeal({
    slice: confirmMarketPurchaseSlice,
    id: marketId,
    request: {
      method: 'POST',
      url: 'market/counter-offers',
      ...inBoth({ marketId, currentPrice: price, counterPrice }),
    },
    wasMade: async (ask) => {
      const offers = await readOffers(ask, true);
      return offers?.some(
        ({ market: { card, sticker, pack }, ...offer }) =>
          (card ?? sticker ?? pack)?.marketId === marketId && offer.counterPrice === Number(counterPrice),
      );
    },
    onMade: () => {
      onAnswer();
      return addNotification({
        type: 'success',
        title: 'Counter offer sent',
        subtitle: 'You have successfully sent an offer for this item!',
      });
    },
    onFailed: failed('Offer failed', onAnswer),
  });
};
