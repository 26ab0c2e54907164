import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { RootState, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { soldBefore } from '../deals/conflicts';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { incomingSlice } from './slice';

type Answer = 'accept' | 'decline';

/** Identifies a button of an offer: it waits while its answer is being sent. */
export const answerKeyOf = (answer: Answer, { id }: MarketCounterOffer) => `${answer} ${id}`;

/** What both answers have in common. */
const answerOrder = (answer: Answer, offer: MarketCounterOffer, getState: () => RootState) => ({
  slice: incomingSlice,
  name: `${answer} offer ${offer.id}`,
  key: answerKeyOf(answer, offer),
  endsIt: true,
  request: {
    method: 'PATCH' as const,
    url: `market/counter-offers/${answer}`,
    body: JSON.stringify({ offerId: offer.id }),
  },
  reconcilesWhenRefused: true,
  // The user has given the other answer since.
  isOutdated: () => {
    const other = answer === 'accept' ? 'decline' : 'accept';
    return getState().screens.market.Incoming.busy.includes(answerKeyOf(other, offer));
  },
});

/** Sells the item at the offered price. */
export const acceptOffer =
  (offer: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const seller = { id: getState().auth.user?.id ?? 0 };
    dispatch(
      makeDeal({
        ...answerOrder('accept', offer, getState),
        kind: 'accept offer',
        reconcile: async (ask) => {
          const place = await placeOf(ask, seller, offer.market);
          if (place === undefined) return UNKNOWN;
          if (place !== 'gone') return NOT_DONE;
          const placeAtBuyer = await placeOf(ask, { id: offer.fromUser.id, isOther: true }, offer.market);
          if (placeAtBuyer === undefined) return UNKNOWN;
          return placeAtBuyer === 'gone' ? soldBefore() : done();
        },
        onDone: () =>
          addNotification({
            type: 'success',
            title: 'Offer accepted',
            subtitle: 'You have accepted the market offer.',
          }),
        failedTitle: t('notification_offerNotAccepted', 'Offer not accepted'),
      }),
    );
  };

export const declineOffer =
  (offer: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const seller = { id: getState().auth.user?.id ?? 0 };
    dispatch(
      makeDeal({
        ...answerOrder('decline', offer, getState),
        kind: 'decline offer',
        reconcile: async (ask, _, isRefused) => {
          const offers = await readOffers(ask, false);
          if (!offers) return UNKNOWN;
          if (offers.some(({ id }) => id === offer.id)) return NOT_DONE;
          const place = await placeOf(ask, seller, offer.market);
          if (place === undefined) return UNKNOWN;
          // After a refusal, the buyer has withdrawn the offer, which the service has explained.
          if (place !== 'gone') return isRefused ? NOT_DONE : done();
          return soldBefore();
        },
        onDone: () =>
          addNotification({ title: 'Offer declined', subtitle: 'You have declined the market offer.' }),
        failedTitle: t('notification_offerNotDeclined', 'Offer not declined'),
      }),
    );
  };
