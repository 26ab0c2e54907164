import { Overtaken } from '@/core/slices/order';
import { addNotification } from '@/core/toasts/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { hasBought } from '../deals/hasBought';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { acceptedText, noLongerForSale } from '../deals/overtaken';
import { outgoingSlice } from './slice';

export const withdrawOffer =
  ({ id, market, toUser, counterPrice }: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const buyer = { id: getState().auth.user?.id ?? 0 };
    const at = Date.now();
    dispatch(
      makeDeal({
        slice: outgoingSlice,
        name: `withdraw offer ${id}`,
        key: id,
        endsIt: true,
        request: { method: 'DELETE', url: `market/counter-offers/${id}` },
        looksWhenRefused: true,
        findOut: async (ask, _, isRefused) => {
          const offers = await readOffers(ask, true);
          if (!offers || offers.some((offer) => offer.id === id)) return offers && false;
          // An offer that is gone may as well have been accepted, or the item bought at its price.
          const own = await placeOf(ask, buyer, market);
          const isBought = own && own !== 'gone' && (await hasBought(buyer.id, market, at));
          if (isBought) return !isRefused;
          if (own !== 'gone') return own && new Overtaken(acceptedText(counterPrice));
          const place = await placeOf(ask, { id: toUser.id, isOther: true }, market);
          // Who is refused while the item is still there hears from the service that the seller had declined.
          return place && (place === 'listed' ? !isRefused : noLongerForSale());
        },
        onDone: () =>
          addNotification({ title: 'Offer withdrawn', subtitle: 'You have withdrawn your market offer.' }),
        failedTitle: t('notification_offerNotWithdrawn', 'Offer not withdrawn'),
      }),
    );
  };
