import { addNotification } from '@/core/notices/slice';
import type { MarketListing } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { holdsItem, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { marketIdOf } from '../itemTemplate';
import { sentAmount } from '../prices';
import { confirmMarketPurchaseSlice } from './slice';

interface Purchase {
  /** Should the answer get lost, its item tells what became of the purchase. */
  listing: MarketListing;
  onBought: () => void;
  onRefused: () => void;
}

/** The service reads the values of these two calls in the query as well as in the body. */
const inBoth = (values: object) => ({ query: { ...values }, body: JSON.stringify(values) });

/** Buys a listed item at its price. */
export const buyItem =
  ({ listing, onBought, onRefused }: Purchase): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    const { marketId, price } = listing;
    dispatch(
      makeDeal({
        slice: confirmMarketPurchaseSlice,
        key: marketId,
        request: { method: 'POST', url: 'market/buy', ...inBoth({ marketId, price }) },
        findOut: (ask) => holdsItem(ask, userId, listing),
        onDone: () => {
          onBought();
          return addNotification({
            type: 'success',
            title: 'Item purchased',
            subtitle: 'You have successfully purchased this item!',
          });
        },
        failedTitle: 'Item purchase failed',
        onFailed: onRefused,
      }),
    );
  };

interface CounterOffer {
  listing: MarketListing;
  /** The amount as typed. */
  typed: string;
  /** The service has answered, whatever it said. */
  onAnswer: () => void;
}

/** Offers the seller another price. Whether it is a fair one, or one at all, is for the service to say. */
export const offerPrice = ({ listing: { marketId, price }, typed, onAnswer }: CounterOffer): AppAction => {
  const counterPrice = sentAmount(typed) || undefined;
  return makeDeal({
    slice: confirmMarketPurchaseSlice,
    key: marketId,
    request: {
      method: 'POST',
      url: 'market/counter-offers',
      ...inBoth({ marketId, currentPrice: price, counterPrice }),
    },
    findOut: async (ask) => {
      const offers = await readOffers(ask, true);
      return offers?.some(
        (offer) => marketIdOf(offer.market) === marketId && offer.counterPrice === Number(counterPrice),
      );
    },
    onDone: () => {
      onAnswer();
      return addNotification({
        type: 'success',
        title: 'Counter offer sent',
        subtitle: 'You have successfully sent an offer for this item!',
      });
    },
    failedTitle: 'Offer failed',
    onFailed: onAnswer,
  });
};
