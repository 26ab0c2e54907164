import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { acceptedText, noLongerForSale } from '../deals/conflicts';
import { hasBought } from '../deals/hasBought';
import { readOffers, readOwnership } from '../deals/lookUps';
import { sendMarketOrder } from '../deals/sendMarketOrder';
import { outgoingSlice } from './slice';

export const withdrawOffer =
  ({ id, market, toUser, counterPrice }: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const buyer = { id: getState().auth.user?.id ?? 0 };
    const at = Date.now();
    dispatch(
      sendMarketOrder({
        slice: outgoingSlice,
        kind: 'withdraw offer',
        name: `withdraw offer ${id}`,
        key: id,
        removesFromList: true,
        request: { method: 'DELETE', url: `market/counter-offers/${id}` },
        reconcilesWhenRefused: true,
        reconcile: async (ask, _, isRefused) => {
          const offers = await readOffers(ask, true);
          if (!offers) return UNKNOWN;
          if (offers.some((offer) => offer.id === id)) return NOT_DONE;
          // The offer may be gone because the seller accepted it, or because the user bought the item at its price.
          const buyerOwnership = await readOwnership(ask, buyer, market);
          if (buyerOwnership === undefined) return UNKNOWN;
          if (buyerOwnership !== 'notOwned') {
            if (!(await hasBought(buyer.id, market, at))) return new Conflict(acceptedText(counterPrice));
            return isRefused ? NOT_DONE : done();
          }
          const sellerOwnership = await readOwnership(ask, { id: toUser.id, isOther: true }, market);
          if (sellerOwnership === undefined) return UNKNOWN;
          // The offer is gone, but the seller still has the item for sale. If the service refused to withdraw the
          // offer, the seller may already have declined it: with `NOT_DONE`, the app shows the service's reason.
          if (sellerOwnership === 'listed') return isRefused ? NOT_DONE : done();
          return noLongerForSale();
        },
        onDone: () =>
          addNotification({ title: 'Offer withdrawn', subtitle: 'You have withdrawn your market offer.' }),
        failedTitle: t('notification_offerNotWithdrawn', 'Couldn’t withdraw your offer'),
      }),
    );
  };
