import { addNotification } from '@/core/notices/slice';
import type { Amount } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { itemIdOf, itemKeyOf } from '../itemTemplate';
import { sentAmount } from '../prices';
import { confirmMarketPurchaseSlice } from './slice';

interface Wanted {
  marketId: number;
  /** What the seller asks, as the service gives it. */
  price: Amount;
  /** Should the answer get lost, it tells what became of the deal. */
  item: MarketItem;
}

interface Purchase extends Wanted {
  onBought: () => void;
  onRefused: () => void;
}

/** The service reads the values of these two calls in the query as well as in the body. */
const inBoth = (values: object) => ({ query: { ...values }, body: JSON.stringify(values) });

/** Buys a listed item at its price. */
export const buyItem =
  ({ marketId, price, item, onBought, onRefused }: Purchase): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      makeDeal({
        slice: confirmMarketPurchaseSlice,
        key: marketId,
        request: { method: 'POST', url: 'market/buy', ...inBoth({ marketId, price }) },
        findOut: async (ask) => {
          const place = await placeOf(ask, userId, item);
          return place && place === 'free';
        },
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

interface CounterOffer extends Wanted {
  /** The amount as typed. */
  typed: string;
  /** The service has answered, whatever it said. */
  onAnswer: () => void;
}

/** Offers the seller another price. Whether it is a fair one, or one at all, is for the service to say. */
export const offerPrice = ({ marketId, price, item, typed, onAnswer }: CounterOffer): AppAction => {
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
      const offers = itemIdOf(item) ? await readOffers(ask, true) : undefined;
      return offers?.some(
        (offer) =>
          itemKeyOf(offer.market) === itemKeyOf(item) && Number(offer.counterPrice) === Number(counterPrice),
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
