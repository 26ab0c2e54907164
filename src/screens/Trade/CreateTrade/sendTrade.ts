import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/notices/slice';
import { refreshTrades, userItemsChanged } from '@/data/queryHooks';
import type { Trade, TradeEntity, TradeParty, TradesPage } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { createTradeSlice, reset, setUnanswered } from './slice';

interface Offer {
  /** The signed-in user. */
  userId: number;
  /** Who gets the offer. */
  user2Id: number;
  /** The items of both sides. */
  entities: readonly TradeEntity[];
  /** Those of them that the signed-in user gives. */
  given: readonly TradeEntity[];
  handleSuccess: () => void;
}

/** Sends an offer, unless the last one got no answer and this is it. */
export const sendTrade =
  (offer: Offer): Thunk =>
  (dispatch, getState) => {
    const send = () => postOffer(offer);
    const { isUnanswered } = getState().screens.trade.CreateTrade;
    dispatch(isUnanswered ? findOffer(offer, { onMissing: send, onFailed: notSent }) : send());
  };

const postOffer = (offer: Offer) =>
  createTradeSlice.request({
    method: 'POST',
    url: 'trade/create-offer',
    body: JSON.stringify({
      user2Id: offer.user2Id,
      user1Balance: 0,
      user2Balance: 0,
      entities: offer.entities,
    }),
    onSuccess: () => sent(offer),
    onError:
      ({ response, message }) =>
      (dispatch) => {
        dispatch(setUnanswered(false));
        dispatch(notSent(response || message));
        // An item may have gone.
        userItemsChanged();
      },
    onNoAnswer: () => (dispatch) => {
      dispatch(setUnanswered(true));
      const unknown = () => notSent(safeToRepeat());
      dispatch(findOffer(offer, { onMissing: unknown, onFailed: unknown }));
    },
  });

const sent =
  ({ userId, handleSuccess }: Offer): Thunk =>
  (dispatch) => {
    dispatch(
      addNotification({
        type: 'success',
        title: t('notification_tradeSent', 'Trade offer sent'),
        subtitle: t('notification_tradeHasBeenSent', 'Your offer has been sent.'),
      }),
    );
    dispatch(analyticsTrackEvent('Trade Initiated', userId));
    dispatch(setUnanswered(false));
    dispatch(reset());
    handleSuccess();
    refreshTrades();
  };

const notSent =
  (reason: string): Thunk =>
  (dispatch) => {
    const title = t('notification_tradeNotSent', 'Trade offer was not sent');
    dispatch(addNotification({ type: 'error', title, subtitle: reason }));
    dispatch(createTradeSlice.setError(reason));
  };

const safeToRepeat = () =>
  t('notification_offerSafeToRepeat', 'The connection was lost. Try again: no offer is sent twice.');

interface Outcome {
  onMissing: () => AppAction;
  onFailed: (reason: string) => AppAction;
}

/** Looks for an offer among the newest trades, where it stands whether or not it has been accepted meanwhile. */
function findOffer(offer: Offer, { onMissing, onFailed }: Outcome): AppAction {
  const lookAmong = (status: 'open' | 'accepted', otherwise: () => AppAction) =>
    createTradeSlice.request<TradesPage>({
      url: 'trade/',
      query: { status, page: 1 },
      onSuccess: ({ trades }) => (recordsOf(trades).some(isOf(offer)) ? sent(offer) : otherwise()),
      onError: ({ response, message }) => onFailed(response || message),
      onNoAnswer: () => onFailed(safeToRepeat()),
    });
  return lookAmong('open', () => lookAmong('accepted', onMissing));
}

const namesOf = (entities: readonly TradeEntity[]) =>
  entities
    .map(({ type, id }) => `${type} ${id}`)
    .sort()
    .join();

const itemsOf = ({ cards, stickers, packs }: TradeParty) => [
  ...cards.map(({ id }): TradeEntity => ({ type: 'card', id })),
  ...stickers.map(({ id }): TradeEntity => ({ type: 'sticker', id })),
  ...packs.map(({ id }): TradeEntity => ({ type: 'pack', id })),
];

/** The same items may have gone the other way before. */
const isOf =
  ({ userId, user2Id, entities, given }: Offer) =>
  ({ offeredBy, transfer, user1, user2 }: Trade): boolean =>
    !transfer &&
    offeredBy === userId &&
    user2.userId === user2Id &&
    namesOf(itemsOf(user1)) === namesOf(given) &&
    namesOf([...itemsOf(user1), ...itemsOf(user2)]) === namesOf(entities);
