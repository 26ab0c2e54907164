import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { Amount } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { acceptedText } from '../deals/conflicts';
import { hasBought, PURCHASE } from '../deals/hasBought';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { itemIdOf, itemKeyOf } from '../itemTemplate';
import { dollars, sentAmount } from '../prices';
import { confirmMarketPurchaseSlice } from './slice';

interface Wanted {
  marketId: number;
  /** The seller's price, exactly as the service sent it. */
  price: Amount;
  /** If the response is lost, the item's owner shows what became of the deal. */
  item: MarketItem;
}

interface Purchase extends Wanted {
  onBought: () => void;
  onRefused: () => void;
}

/** These two calls take their values in the query and in the body. */
const inBoth = (values: object) => ({ query: { ...values }, body: JSON.stringify(values) });

/** Buys a listed item at its price. */
export const buyItem =
  ({ marketId, price, item, onBought, onRefused }: Purchase): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      makeDeal({
        slice: confirmMarketPurchaseSlice,
        kind: 'buy item',
        name: `${PURCHASE} ${marketId}`,
        snapshot: itemKeyOf(item),
        key: marketId,
        payment: { costType: 'usd', price },
        request: { method: 'POST', url: 'market/buy', ...inBoth({ marketId, price }) },
        // The user may have bought it on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const place = await placeOf(ask, { id: userId }, item);
          if (place === undefined) return UNKNOWN;
          return place === 'free' ? done() : NOT_DONE;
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
  /** The offered price, as typed. */
  typed: string;
  /** Called when the press is over, however it went. */
  onAnswer: () => void;
}

/** The response has no such field: only a lost offer may have been accepted by the time it is found. */
type Result = { isAccepted?: boolean } | undefined;

/** Offers the seller another price. The service decides whether the price is valid. */
export const offerPrice =
  ({ marketId, price, item, typed, onAnswer }: CounterOffer): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    const counterPrice = sentAmount(typed);
    const at = Date.now();
    /** The user owns the item, but has bought it in another way than by this offer. */
    let isBought = false;
    dispatch(
      makeDeal<Result, string>({
        slice: confirmMarketPurchaseSlice,
        kind: 'offer price',
        name: `offer for listing ${marketId}`,
        snapshot: counterPrice,
        key: marketId,
        request: {
          method: 'POST',
          url: 'market/counter-offers',
          ...inBoth({ marketId, currentPrice: price, counterPrice: counterPrice || undefined }),
        },
        reconcile: async (ask, offered) => {
          const offers = itemIdOf(item) ? await readOffers(ask, true) : undefined;
          if (!offers) return UNKNOWN;
          const isOpen = offers.some(
            (offer) =>
              itemKeyOf(offer.market) === itemKeyOf(item) && Number(offer.counterPrice) === Number(offered),
          );
          if (isOpen) return done();
          const place = await placeOf(ask, { id: userId }, item);
          const isOwn = place !== undefined && place !== 'gone';
          isBought = isOwn && (await hasBought(userId, item, at));
          if (place === undefined) return UNKNOWN;
          return isOwn && !isBought ? done({ isAccepted: true }) : NOT_DONE;
        },
        isOutdated: () => isBought,
        onDone: (result, offered, found) => {
          onAnswer();
          return offerToast(offered, {
            isAccepted: result?.isAccepted ?? false,
            isEarlier: found === 'earlier' || offered !== counterPrice,
          });
        },
        failedTitle: 'Offer failed',
        onFailed: onAnswer,
      }),
    );
  };

/** `isEarlier`: the user's last offer has gone through, so the new one wasn't sent. */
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
