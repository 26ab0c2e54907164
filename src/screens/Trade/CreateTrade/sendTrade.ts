import { analyticsTrackEvent } from '@/core/analytics/actions';
import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { pendingOrders } from '@/core/orders/pendingOrders';
import { sendOrder } from '@/core/orders/sendOrder';
import { askAllPages } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { Trade, TradeEntity, TradeParty, TradesPage } from '@/data/records';
import type { Thunk } from '@/network/types';
import { DAY } from '@/platform/time';
import { t } from '@/translations/t';
import { createTradeSlice, reset } from './slice';

interface Offer {
  /** The user who gets the offer. */
  user2Id: number;
  /** The items of both sides. */
  entities: readonly TradeEntity[];
  /** The part of `entities` that the signed-in user gives away. */
  given: readonly TradeEntity[];
}

interface Sent extends Offer {
  /** When the offer was sent, by the phone's clock. */
  at: number;
}

/**
 * `isAccepted` is only set if the response was lost: when the app finds the offer, it may have been accepted already.
 */
type Result = { isAccepted?: boolean } | undefined;

interface Sending extends Offer {
  /** The signed-in user. */
  userId: number;
  handleSuccess: () => void;
  /**
   * Called instead of `handleSuccess` if this offer wasn't sent, because an earlier one with the same item is still
   * open.
   */
  handleEarlier: () => void;
}

/** The order names of all trade offers start with this, so that earlier offers can be found. */
const OFFER = 'trade offer';

const sharesItem = (one: Offer, other: Offer) =>
  one.entities.some((item) => other.entities.some(({ type, id }) => type === item.type && id === item.id));

/**
 * Sends a trade offer. If the response to an earlier offer with one of these items was lost, sends the new offer only
 * if the earlier one had no effect.
 */
export const sendTrade =
  ({ userId, user2Id, entities, given, handleSuccess, handleEarlier }: Sending): Thunk =>
  async (dispatch, getState) => {
    const offer: Offer = { user2Id, entities, given };
    const read = () => JSON.stringify({ ...getState().screens.trade.CreateTrade, loading: 0 });
    const builder = read();
    const pending = await pendingOrders.snapshotsOf<Offer>(`${userId}: ${OFFER}`);
    const named = pending.find((one) => sharesItem(one, offer)) ?? offer;
    dispatch(
      sendOrder<Result, Sent>({
        slice: createTradeSlice,
        kind: 'send trade',
        name: `${OFFER} ${textOf(named)}`,
        snapshot: { ...offer, at: Date.now() },
        request: {
          method: 'POST',
          url: 'trade/create-offer',
          body: JSON.stringify({ user2Id, user1Balance: 0, user2Balance: 0, entities }),
        },
        // Also checks accepted trades: the other user may already have accepted the offer.
        reconcile: async (ask, sent) => {
          for (const status of ['open', 'accepted'] as const) {
            const question = { url: 'trade/', query: { status } };
            const trades = await askAllPages(ask, question, (page: TradesPage) => page.trades);
            if (!trades) return UNKNOWN;
            const isSent = (trade: Trade) =>
              trade.offeredBy === userId && !isOlder(trade, sent) && isOffer(trade, sent);
            if (trades.some(isSent)) return done({ isAccepted: status === 'accepted' });
          }
          return NOT_DONE;
        },
        onDone: (result, sent, found) => (dispatch) => {
          dispatch(analyticsTrackEvent('Trade Initiated', userId));
          if (textOf(sent) === textOf(offer)) {
            dispatch(
              addNotification({
                type: 'success',
                title: t('notification_tradeSent', 'Trade offer sent'),
                subtitle: t('notification_tradeHasBeenSent', 'Your offer has been sent.'),
              }),
            );
            // 'later': the app found out by itself that the offer had arrived. Don't close the screen, because the user
            // may be choosing other items by now.
            if (found !== 'later') handleSuccess();
            else if (read() === builder) dispatch(reset());
            return;
          }
          dispatch(
            addNotification({
              type: 'error',
              title: notSent(),
              subtitle: result?.isAccepted
                ? t('notification_lastOfferAccepted', 'Your earlier offer went through and was accepted.')
                : t('notification_lastOfferArrived', 'Your earlier offer went through. See OUTGOING.'),
            }),
          );
          if (!result?.isAccepted && found !== 'later') handleEarlier();
        },
        failedTitle: notSent(),
      }),
    );
  };

const notSent = () => t('notification_tradeNotSent', 'Trade offer was not sent');

const namesOf = (entities: readonly TradeEntity[]) =>
  entities
    .map(({ type, id }) => `${type} ${id}`)
    .sort()
    .join();

/** Identifies an offer by the user who gets it and by its items, in any order. */
const textOf = ({ user2Id, entities, given }: Offer) =>
  [user2Id, namesOf(given), namesOf(entities)].join(' for ');

const itemsOf = ({ cards, stickers, packs }: TradeParty) => [
  ...cards.map(({ id }): TradeEntity => ({ type: 'card', id })),
  ...stickers.map(({ id }): TradeEntity => ({ type: 'sticker', id })),
  ...packs.map(({ id }): TradeEntity => ({ type: 'pack', id })),
];

/** Whether a trade is too old to be this offer. Allows for a day, in case the phone's clock is wrong. */
const isOlder = ({ created }: Trade, { at }: Sent) => Date.parse(created) < at - DAY;

/** Whether a trade is this offer. Checks who gives what: the same items may have been traded the other way before. */
const isOffer = ({ transfer, user1, user2 }: Trade, offer: Offer): boolean =>
  !transfer &&
  textOf(offer) ===
    textOf({
      user2Id: user2.userId,
      entities: [...itemsOf(user1), ...itemsOf(user2)],
      given: itemsOf(user1),
    });
