import { addNotification } from '@/core/toasts/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { RootState, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { placeOf, readOffers } from '../deals/lookUps';
import { makeDeal } from '../deals/makeDeal';
import { soldBefore } from '../deals/overtaken';
import { incomingSlice } from './slice';

type Answer = 'accept' | 'decline';

/** Tells which of its two buttons an offer waits for. */
export const answerKeyOf = (answer: Answer, { id }: MarketCounterOffer) => `${answer} ${id}`;

const answered = (answer: Answer, offer: MarketCounterOffer, getState: () => RootState) => ({
  slice: incomingSlice,
  name: `${answer} offer ${offer.id}`,
  key: answerKeyOf(answer, offer),
  endsIt: true,
  request: {
    method: 'PATCH' as const,
    url: `market/counter-offers/${answer}`,
    body: JSON.stringify({ offerId: offer.id }),
  },
  looksWhenRefused: true,
  // The other answer has been given since.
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
        ...answered('accept', offer, getState),
        findOut: async (ask) => {
          const place = await placeOf(ask, seller, offer.market);
          if (place !== 'gone') return place && false;
          const bought = await placeOf(ask, { id: offer.fromUser.id, isOther: true }, offer.market);
          return bought === 'gone' ? soldBefore() : bought && true;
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
        ...answered('decline', offer, getState),
        findOut: async (ask, _, isRefused) => {
          const offers = await readOffers(ask, false);
          if (!offers || offers.some(({ id }) => id === offer.id)) return offers && false;
          const place = await placeOf(ask, seller, offer.market);
          // Who is refused while the item is still there hears from the service that the buyer was faster.
          return place === 'gone' ? soldBefore() : place && !isRefused;
        },
        onDone: () =>
          addNotification({ title: 'Offer declined', subtitle: 'You have declined the market offer.' }),
        failedTitle: t('notification_offerNotDeclined', 'Offer not declined'),
      }),
    );
  };
