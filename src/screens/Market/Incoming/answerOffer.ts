import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { addNotification } from '@/core/toasts/slice';
import type { MarketCounterOffer } from '@/data/records';
import type { RootState, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { alreadySold } from '../deals/conflicts';
import { readOffers, readOwnership } from '../deals/lookUps';
import { sendMarketOrder } from '../deals/sendMarketOrder';
import { incomingSlice } from './slice';

type Answer = 'accept' | 'decline';

/** Identifies the ACCEPT or DECLINE button of an offer. The button shows a spinner while this key is in `busy`. */
export const answerKeyOf = (answer: Answer, { id }: MarketCounterOffer) => `${answer} ${id}`;

const answerOrder = (answer: Answer, offer: MarketCounterOffer, getState: () => RootState) => ({
  slice: incomingSlice,
  name: `${answer} offer ${offer.id}`,
  key: answerKeyOf(answer, offer),
  removesFromList: true,
  request: {
    method: 'PATCH' as const,
    url: `market/counter-offers/${answer}`,
    body: JSON.stringify({ offerId: offer.id }),
  },
  reconcilesWhenRefused: true,
  // If the user has pressed the offer's other button since, a failure of this answer no longer matters.
  isOutdated: () => {
    const other = answer === 'accept' ? 'decline' : 'accept';
    return getState().screens.market.Incoming.busy.includes(answerKeyOf(other, offer));
  },
});

export const acceptOffer =
  (offer: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const seller = { id: getState().auth.user?.id ?? 0 };
    dispatch(
      sendMarketOrder({
        ...answerOrder('accept', offer, getState),
        kind: 'accept offer',
        reconcile: async (ask) => {
          const ownership = await readOwnership(ask, seller, offer.market);
          if (ownership === undefined) return UNKNOWN;
          if (ownership !== 'notOwned') return NOT_DONE;
          const buyerOwnership = await readOwnership(
            ask,
            { id: offer.fromUser.id, isOther: true },
            offer.market,
          );
          if (buyerOwnership === undefined) return UNKNOWN;
          return buyerOwnership === 'notOwned' ? alreadySold() : done();
        },
        onDone: () =>
          addNotification({
            type: 'success',
            title: 'Offer accepted',
            subtitle: 'You have accepted the market offer.',
          }),
        failedTitle: t('notification_offerNotAccepted', 'Couldn’t accept the offer'),
      }),
    );
  };

export const declineOffer =
  (offer: MarketCounterOffer): Thunk =>
  (dispatch, getState) => {
    const seller = { id: getState().auth.user?.id ?? 0 };
    dispatch(
      sendMarketOrder({
        ...answerOrder('decline', offer, getState),
        kind: 'decline offer',
        reconcile: async (ask, _, isRefused) => {
          const offers = await readOffers(ask, false);
          if (!offers) return UNKNOWN;
          if (offers.some(({ id }) => id === offer.id)) return NOT_DONE;
          const ownership = await readOwnership(ask, seller, offer.market);
          if (ownership === undefined) return UNKNOWN;
          // The offer is gone, but the user still has the item. If the service refused to decline the offer, the buyer
          // may have withdrawn it: with `NOT_DONE`, the app shows the service's reason.
          if (ownership !== 'notOwned') return isRefused ? NOT_DONE : done();
          return alreadySold();
        },
        onDone: () =>
          addNotification({ title: 'Offer declined', subtitle: 'You have declined the market offer.' }),
        failedTitle: t('notification_offerNotDeclined', 'Couldn’t decline the offer'),
      }),
    );
  };
