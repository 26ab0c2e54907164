import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { acceptedText, noLongerForSale } from '../deals/conflicts';
import { hasBought } from '../deals/hasBought';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { outgoingSlice } from './slice';

export const withdrawOffer =
  ({ id, market, toUser, counterPrice }: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const buyer = { id: getState().auth.user?.id ?? 0 };
    const at = Date.now();
    dispatch(
      makeDeal({
        slice: outgoingSlice,
        kind: 'withdraw offer',
        name: `withdraw offer ${id}`,
        key: id,
        endsIt: true,
        request: { method: 'DELETE', url: `market/counter-offers/${id}` },
        reconcilesWhenRefused: true,
        reconcile: async (ask, _, isRefused) => {
          const offers = await readOffers(ask, true);
          if (!offers) return UNKNOWN;
          if (offers.some((offer) => offer.id === id)) return NOT_DONE;
          // The offer may be gone because it was accepted, or because the user has bought the item at its price.
          const placeAtBuyer = await placeOf(ask, buyer, market);
          if (placeAtBuyer === undefined) return UNKNOWN;
          if (placeAtBuyer !== 'gone') {
            if (!(await hasBought(buyer.id, market, at))) return new Conflict(acceptedText(counterPrice));
            return isRefused ? NOT_DONE : done();
          }
          const placeAtSeller = await placeOf(ask, { id: toUser.id, isOther: true }, market);
          if (placeAtSeller === undefined) return UNKNOWN;
          // After a refusal, the seller has declined the offer, which the service has explained.
          if (placeAtSeller === 'listed') return isRefused ? NOT_DONE : done();
          return noLongerForSale();
        },
        onDone: () =>
          addNotification({ title: 'Offer withdrawn', subtitle: 'You have withdrawn your market offer.' }),
        failedTitle: t('notification_offerNotWithdrawn', 'Offer not withdrawn'),
      }),
    );
  };
