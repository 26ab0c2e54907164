import { addNotification } from '@/core/toasts/slice';
import type { Amount } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { hasBought, PURCHASE } from '../deals/hasBought';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { acceptedText } from '../deals/overtaken';
import { itemIdOf, itemKeyOf } from '../itemTemplate';
import { dollars, sentAmount } from '../prices';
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
        name: `${PURCHASE} ${marketId}`,
        note: itemKeyOf(item),
        key: marketId,
        payment: { costType: 'usd', price },
        request: { method: 'POST', url: 'market/buy', ...inBoth({ marketId, price }) },
        // Another phone of the user's may have bought it a moment before.
        looksWhenRefused: true,
        findOut: async (ask) => {
          const place = await placeOf(ask, { id: userId }, item);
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

const ACCEPTED = 'accepted';

/** Offers the seller another price. Whether it is a fair one, or one at all, is for the service to say. */
export const offerPrice =
  ({ marketId, price, item, typed, onAnswer }: CounterOffer): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    const counterPrice = sentAmount(typed);
    const at = Date.now();
    /** The user has the item, though not by this offer. */
    let isBought = false;
    dispatch(
      makeDeal<unknown, string>({
        slice: confirmMarketPurchaseSlice,
        name: `offer for listing ${marketId}`,
        note: counterPrice,
        key: marketId,
        request: {
          method: 'POST',
          url: 'market/counter-offers',
          ...inBoth({ marketId, currentPrice: price, counterPrice: counterPrice || undefined }),
        },
        findOut: async (ask, offered) => {
          const offers = itemIdOf(item) ? await readOffers(ask, true) : undefined;
          const isOpen = offers?.some(
            (offer) =>
              itemKeyOf(offer.market) === itemKeyOf(item) && Number(offer.counterPrice) === Number(offered),
          );
          if (isOpen !== false) return isOpen;
          const place = await placeOf(ask, { id: userId }, item);
          const isOwn = place !== undefined && place !== 'gone';
          isBought = isOwn && (await hasBought(userId, item, at));
          return isOwn && !isBought ? ACCEPTED : place && false;
        },
        isOutdated: () => isBought,
        onDone: (state, offered, found) => {
          onAnswer();
          return offerToast(offered, {
            isAccepted: state === ACCEPTED,
            isEarlier: found === 'earlier' || offered !== counterPrice,
          });
        },
        failedTitle: 'Offer failed',
        onFailed: onAnswer,
      }),
    );
  };

/** `isEarlier`: the last one, which turned out to have gone through in place of the one just made. */
function offerToast(price: string, { isAccepted, isEarlier }: { isAccepted: boolean; isEarlier: boolean }) {
  const earlier = t('notification_earlierOfferArrived', 'Your earlier offer stands:');
  const sent = isEarlier
    ? `${earlier} ${dollars(price)}`
    : 'You have successfully sent an offer for this item!';
  return addNotification({
    type: 'success',
    title: isAccepted ? 'Offer accepted' : 'Counter offer sent',
    subtitle: isAccepted ? acceptedText(price) : sent,
  });
}
