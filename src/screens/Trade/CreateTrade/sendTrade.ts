import { analyticsTrackEvent } from '@/core/analytics/actions';
import { askForAll } from '@/core/slices/ask';
import { lostOrders } from '@/core/slices/lostOrders';
import { sendOrder } from '@/core/slices/sendOrder';
import { addNotification } from '@/core/toasts/slice';
import type { Trade, TradeEntity, TradeParty, TradesPage } from '@/data/records';
import type { Thunk } from '@/network/types';
import { DAY } from '@/platform/time';
import { t } from '@/translations/t';
import { createTradeSlice, reset } from './slice';

interface Offer {
  /** Who gets the offer. */
  user2Id: number;
  /** The items of both sides. */
  entities: readonly TradeEntity[];
  /** Those of them that the signed-in user gives. */
  given: readonly TradeEntity[];
}

interface Sent extends Offer {
  /** By the phone's clock. */
  at: number;
}

interface Sending extends Offer {
  /** The signed-in user. */
  userId: number;
  handleSuccess: () => void;
  /** An earlier offer had arrived, and lies among the user's own. This one wasn't sent. */
  handleEarlier: () => void;
}

/** Begins the names of all offers that the user makes. */
const OFFER = 'trade offer';

const sharesItem = (one: Offer, other: Offer) =>
  one.entities.some((item) => other.entities.some(({ type, id }) => type === item.type && id === item.id));

/** Sends an offer, unless the last one with some of its items got no answer and is there. */
export const sendTrade =
  ({ userId, user2Id, entities, given, handleSuccess, handleEarlier }: Sending): Thunk =>
  async (dispatch, getState) => {
    const offer: Offer = { user2Id, entities, given };
    const read = () => JSON.stringify({ ...getState().screens.trade.CreateTrade, loading: 0 });
    const builder = read();
    const lost = await lostOrders.notesOf<Offer>(`${userId}: ${OFFER}`);
    const wanted = lost.find((one) => sharesItem(one, offer)) ?? offer;
    dispatch(
      sendOrder<unknown, Sent>({
        slice: createTradeSlice,
        name: `${OFFER} ${textOf(wanted)}`,
        note: { ...offer, at: Date.now() },
        request: {
          method: 'POST',
          url: 'trade/create-offer',
          body: JSON.stringify({ user2Id, user1Balance: 0, user2Balance: 0, entities }),
        },
        // It may have been accepted meanwhile.
        findOut: async (ask, sent) => {
          for (const status of ['open', 'accepted']) {
            const question = { url: 'trade/', query: { status } };
            const trades = await askForAll(ask, question, (answer: TradesPage) => answer.trades);
            if (!trades) return undefined;
            const isSent = (trade: Trade) =>
              trade.offeredBy === userId && !isOlder(trade, sent) && isOffer(trade, sent);
            if (trades.some(isSent)) return status;
          }
          return false;
        },
        onDone: (status, sent, found) => (then) => {
          then(analyticsTrackEvent('Trade Initiated', userId));
          if (textOf(sent) === textOf(offer)) {
            then(
              addNotification({
                type: 'success',
                title: t('notification_tradeSent', 'Trade offer sent'),
                subtitle: t('notification_tradeHasBeenSent', 'Your offer has been sent.'),
              }),
            );
            // Whoever goes on choosing isn't taken away from it.
            if (found !== 'later') handleSuccess();
            else if (read() === builder) then(reset());
            return;
          }
          const isAccepted = status === 'accepted';
          then(
            addNotification({
              type: 'error',
              title: notSent(),
              subtitle: isAccepted
                ? t('notification_lastOfferAccepted', 'Your earlier offer went through and was accepted.')
                : t('notification_lastOfferArrived', 'Your earlier offer went through. See OUTGOING.'),
            }),
          );
          if (!isAccepted && found !== 'later') handleEarlier();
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

/** The same for offers that exchange the same. */
const textOf = ({ user2Id, entities, given }: Offer) =>
  [user2Id, namesOf(given), namesOf(entities)].join(' for ');

const itemsOf = ({ cards, stickers, packs }: TradeParty) => [
  ...cards.map(({ id }): TradeEntity => ({ type: 'card', id })),
  ...stickers.map(({ id }): TradeEntity => ({ type: 'sticker', id })),
  ...packs.map(({ id }): TradeEntity => ({ type: 'pack', id })),
];

/** Items that were swapped back can be swapped once more. The phone's clock may be wrong, but hardly by a day. */
const isOlder = ({ created }: Trade, { at }: Sent) => Date.parse(created) < at - DAY;

/** The same items may have gone the other way before. */
const isOffer = ({ transfer, user1, user2 }: Trade, offer: Offer): boolean =>
  !transfer &&
  textOf(offer) ===
    textOf({
      user2Id: user2.userId,
      entities: [...itemsOf(user1), ...itemsOf(user2)],
      given: itemsOf(user1),
    });
