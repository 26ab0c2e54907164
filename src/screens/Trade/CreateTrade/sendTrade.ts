import { analyticsTrackEvent } from '@/core/analytics/actions';
import { addNotification } from '@/core/notices/slice';
import { type Ask, askThrough, dataOf, type Reply } from '@/core/slices/ask';
import { refreshTrades, userItemsChanged } from '@/data/queryHooks';
import type { Trade, TradeEntity, TradeParty, TradesPage } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { createTradeSlice, setUnanswered } from './slice';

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
  async (dispatch, getState) => {
    const ask = askThrough(createTradeSlice, dispatch);
    if (getState().screens.trade.CreateTrade.isUnanswered) {
      const found = await findOffer(offer, ask);
      if (!('data' in found)) {
        dispatch(notSent('refusal' in found ? found.refusal : safeToRepeat()));
        return;
      }
      if (found.data) {
        dispatch(sent(offer));
        return;
      }
    }

    const reply = await ask({
      method: 'POST',
      url: 'trade/create-offer',
      body: JSON.stringify({
        user2Id: offer.user2Id,
        user1Balance: 0,
        user2Balance: 0,
        entities: offer.entities,
      }),
    });
    dispatch(setUnanswered('lost' in reply));
    if ('refusal' in reply) {
      dispatch(notSent(reply.refusal));
      // An item may have gone.
      userItemsChanged();
    } else {
      const isSent = 'data' in reply || dataOf(await findOffer(offer, ask));
      dispatch(isSent ? sent(offer) : notSent(safeToRepeat()));
    }
  };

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

/** Looks for an offer, which may have been accepted meanwhile. The trades come in any order, so through all of them. */
async function findOffer(offer: Offer, ask: Ask): Promise<Reply<boolean>> {
  for (const status of ['open', 'accepted']) {
    for (let page = 1; ; page += 1) {
      const reply = await ask<TradesPage>({ url: 'trade/', query: { status, page } });
      if (!('data' in reply)) return reply;
      const trades = recordsOf(reply.data.trades);
      if (trades.some(isOf(offer))) return { data: true };
      if (trades.length === 0) break;
    }
  }
  return { data: false };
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
