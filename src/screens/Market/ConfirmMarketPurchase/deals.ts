import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { Amount } from '@/data/records';
import type { Thunk } from '@/network/types';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';
import { acceptedText } from '../deals/conflicts';
import { hasBought, PURCHASE } from '../deals/hasBought';
import { readOffers, readOwnership } from '../deals/lookUps';
import { sendMarketOrder } from '../deals/sendMarketOrder';
import { itemIdOf, itemKeyOf } from '../itemTemplate';
import { amountToSend, dollars } from '../prices';
import { confirmMarketPurchaseSlice } from './slice';

interface Deal {
  marketId: number;
  /** The seller's price, exactly as the service sent it. */
  price: Amount;
  /** If the response is lost, the app uses this to find out whether the deal went through. */
  item: MarketItem;
}

interface Purchase extends Deal {
  onBought: () => void;
  onRefused: () => void;
}

/** Both market requests below expect their values in the query as well as in the body. */
const inQueryAndBody = (values: object) => ({ query: { ...values }, body: JSON.stringify(values) });

export const buyItem =
  ({ marketId, price, item, onBought, onRefused }: Purchase): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    dispatch(
      sendMarketOrder({
        slice: confirmMarketPurchaseSlice,
        kind: 'buy item',
        name: `${PURCHASE} ${marketId}`,
        snapshot: itemKeyOf(item),
        key: marketId,
        payment: { costType: 'usd', price },
        request: { method: 'POST', url: 'market/buy', ...inQueryAndBody({ marketId, price }) },
        // A refusal may mean that the user has already bought the item on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask) => {
          const ownership = await readOwnership(ask, { id: userId }, item);
          if (ownership === undefined) return UNKNOWN;
          return ownership === 'unlisted' ? done() : NOT_DONE;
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

interface CounterOffer extends Deal {
  /** The offered price, as typed. */
  typed: string;
  /** Called when the offer has succeeded or failed, or if its outcome is unknown. */
  onEnd: () => void;
}

/**
 * `isAccepted` isn't part of the service's response. It is set if the response was lost, and the seller had accepted
 * the offer by the time the app looked for it.
 */
type Result = { isAccepted?: boolean } | undefined;

/** The service decides whether the price is high enough. */
export const offerPrice =
  ({ marketId, price, item, typed, onEnd }: CounterOffer): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id ?? 0;
    const counterPrice = amountToSend(typed);
    const at = Date.now();
    /**
     * Whether the user owns the item because they bought it at its price, not because the seller accepted this offer.
     */
    let isBought = false;
    dispatch(
      sendMarketOrder<Result, string>({
        slice: confirmMarketPurchaseSlice,
        kind: 'offer price',
        name: `offer for listing ${marketId}`,
        snapshot: counterPrice,
        key: marketId,
        request: {
          method: 'POST',
          url: 'market/counter-offers',
          ...inQueryAndBody({ marketId, currentPrice: price, counterPrice: counterPrice || undefined }),
        },
        reconcile: async (ask, offered) => {
          const offers = itemIdOf(item) ? await readOffers(ask, true) : undefined;
          if (!offers) return UNKNOWN;
          const isOpen = offers.some(
            (offer) =>
              itemKeyOf(offer.market) === itemKeyOf(item) && Number(offer.counterPrice) === Number(offered),
          );
          if (isOpen) return done();
          const ownership = await readOwnership(ask, { id: userId }, item);
          const isOwn = ownership !== undefined && ownership !== 'notOwned';
          isBought = isOwn && (await hasBought(userId, item, at));
          if (ownership === undefined) return UNKNOWN;
          return isOwn && !isBought ? done({ isAccepted: true }) : NOT_DONE;
        },
        isOutdated: () => isBought,
        onDone: (result, offered, found) => {
          onEnd();
          return offerToast(offered, {
            isAccepted: result?.isAccepted ?? false,
            isEarlier: found === 'earlier' || offered !== counterPrice,
          });
        },
        failedTitle: 'Offer failed',
        onFailed: onEnd,
      }),
    );
  };

/** `isEarlier`: the user's previous offer has gone through, so the new one wasn't sent. */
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
