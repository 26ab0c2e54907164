/*
 * Sets up and measures orders on the market: buying, selling and bargaining over a card. Each
 * scenario calls `prepare` on its own signed-in start, puts the listing or offer it needs straight
 * into the service's book, and returns the app action to press. `count` then looks at the
 * service's records, so it doesn't depend on what the app believes.
 */
import { marketBook } from '@service/domains/market/book';
import { RIVAL } from '@service/world/seedUsers';
import type { MarketCounterOffer } from '@/data/records';
import { buyItem, offerPrice } from '@/screens/Market/ConfirmMarketPurchase/deals';
import { acceptOffer, declineOffer } from '@/screens/Market/Incoming/answerOffer';
import { withdrawOffer } from '@/screens/Market/Outgoing/withdrawOffer';
import { delistMarketItem } from '@/screens/Market/Sell/delistMarketItem';
import { updateMarketItemPrice } from '@/screens/Market/Sell/updateMarketItemPrice';
import { listItemForSale } from '@/screens/Market/SellItemModal/listItemForSale';
import type { Scenarios, Started } from './scenario';

const noop = () => undefined;

function prepare({ connection: { world }, user }: Started) {
  const book = marketBook(world);
  const rivalId = world.users.named(RIVAL.username).id;
  const freeCard = (userId: number) => {
    const card = world.items.cards.of(userId).find(({ status }) => status === 'available');
    if (!card) throw new Error('No free card');
    return card;
  };
  // One card of the user and one of the rival, both 'available'. The counts below read these same
  // objects again after the order, so they rely on the service changing them in place.
  const [own, others] = [freeCard(user.id), freeCard(rivalId)];
  // The seller is whoever owns the card now, so the same helper lists for the user and for the
  // rival, at a price of 10.
  const list = (card: typeof own) => book.list(card.userId ?? 0, 'card', card.id, 10, 5);
  /**
   * Puts a card up for sale and adds an offer for it. `count` returns how often the order has taken effect: 1 once the
   * offer is gone, otherwise 0.
   */
  const offer = (card: typeof own, buyerId: number) => {
    const listing = list(card);
    const { id } = book.addOffer(listing, buyerId, 8);
    // With `own` and the rival's id, the user receives the offer; with `others` and the user's id,
    // the user has made it.
    const [fromUser, toUser] = [buyerId, listing.sellerId].map((one) =>
      world.users.shown(world.users.get(one)),
    );
    const shown = { id, counterPrice: 8, fromUser, toUser, market: { entityType: 'card', card } };
    return {
      offer: shown as MarketCounterOffer,
      count: () => Number(book.offers().every((one) => one.id !== id)),
    };
  };
  return { book, user, rivalId, own, others, list, offer };
}

export const marketOrders = {
  'buy item': (started) => {
    const { others, list, user } = prepare(started);
    const { marketId, price } = list(others);
    return {
      path: 'market/buy',
      press: () => buyItem({ marketId, price, item: { card: others }, onBought: noop, onRefused: noop }),
      count: () => Number(others.userId === user.id),
      done: 'Item purchased',
    };
  },

  'offer price': (started) => {
    const { book, others, list } = prepare(started);
    const { marketId, price } = list(others);
    return {
      path: 'market/counter-offers',
      // Passed on as typed, with a decimal comma: 7.5, which is below the asking price of 10.
      press: () => offerPrice({ marketId, price, item: { card: others }, typed: '7,5', onEnd: noop }),
      // Counts the offers themselves, so a second one for this listing would give 2.
      count: () => book.offers().filter(({ listing }) => listing.marketId === marketId).length,
      done: 'Counter offer sent',
    };
  },

  'list item': (started) => {
    const { own } = prepare(started);
    const listing = { id: own.id, type: 'card', price: '12', minOffer: null } as const;
    return {
      path: 'market/list',
      press: () => listItemForSale({ card: own }, listing, { onListed: noop, onRefused: noop }),
      count: () => Number(own.isMarketList),
      done: 'Successfully listed card',
    };
  },

  'change price': (started) => {
    const { own, list } = prepare(started);
    // Listed at 10; `count` turns to 1 when this same object shows 12.
    const listing = list(own);
    return {
      path: `market/listed/${listing.marketId}`,
      press: () => updateMarketItemPrice(listing.marketId, { price: '12' }),
      count: () => Number(listing.price === 12),
      done: 'Successfully updated price',
    };
  },

  'remove listing': (started) => {
    const { own, list } = prepare(started);
    const { marketId } = list(own);
    return {
      path: `market/listed/${marketId}`,
      press: () => delistMarketItem(marketId, { card: own }),
      // The card has to be listed first, or this would be 1 before the order.
      count: () => Number(!own.isMarketList),
      done: 'Successfully Removed',
    };
  },

  'accept offer': (started) => {
    const { own, offer, rivalId } = prepare(started);
    const received = offer(own, rivalId);
    return {
      path: 'market/counter-offers/accept',
      press: () => acceptOffer(received.offer),
      // Looks at the owner and not at `received.count`, which would also be 1 if the offer had
      // been declined.
      count: () => Number(own.userId === rivalId),
      done: 'Offer accepted',
    };
  },

  'decline offer': (started) => {
    const { own, offer, rivalId } = prepare(started);
    const received = offer(own, rivalId);
    return {
      path: 'market/counter-offers/decline',
      press: () => declineOffer(received.offer),
      count: received.count,
      done: 'Offer declined',
    };
  },

  'withdraw offer': (started) => {
    const { others, offer, user } = prepare(started);
    const made = offer(others, user.id);
    // The path contains the offer's id, so the offer has to exist before the scenario is returned.
    return {
      path: `market/counter-offers/${made.offer.id}`,
      press: () => withdrawOffer(made.offer),
      count: made.count,
      done: 'Offer withdrawn',
    };
  },
} satisfies Partial<Scenarios>;
