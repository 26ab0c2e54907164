/*
 * Keeps the trades of a world and moves items between users when a trade is accepted. A deal
 * starts as open through offer, requestTransfer or a direct add, and ends once, as accepted,
 * declined or cancelled. Making, accepting and declining a trade check the rules and send alerts,
 * while add and settle do neither, which lets seeding create past trades quietly. Ended deals stay
 * in the map, so they can still be listed by status.
 */
import type { Card } from '@service/records';
import { notFound, refuse } from '../../core/Refusal';
import type { AlertType } from '../../world/alerts';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';
import { alreadyAccepted, type Item, itemNameOf, marketBook } from '../market/book';
import { advanceQuests } from '../quests/book';
import { seedTrades } from './seedTrades';

/**
 * What one user puts into a trade. The list may be empty, as it is for the user who requests a
 * transfer.
 */
export interface Side {
  userId: number;
  /** Items that this side gives away. */
  items: Item[];
}

export interface Deal {
  id: number;
  status: 'open' | 'accepted' | 'declined' | 'cancelled';
  /** The user who made the offer, or who requests the card. */
  offeredBy: number;
  /** A request to hand over a physical card's digital twin. */
  transfer: boolean;
  /**
   * The callers put the maker's side first, but nothing here relies on that: the code compares
   * user ids with offeredBy instead.
   */
  sides: [Side, Side];
  created: string;
  updated: string;
}

/** Items that are for sale can be traded too. They leave the market when the trade is accepted. */
const isFree = (item: Item) => !('status' in item) || item.status === 'available' || item.status === 'market';

function createBook(world: World) {
  const { items, users, clock, alerts } = world;
  // A Map keeps insertion order, which is why reversing its values is enough to list the newest
  // trades first.
  const deals = new Map<number, Deal>();

  // Both users get the same two parties in the same order, whoever the alert is for. What one
  // party gives is what the other receives.
  function notify(userId: number, type: AlertType, { sides: [one, other] }: Deal) {
    const party = (own: Side, theirs: Side) => ({
      id: own.userId,
      username: users.get(own.userId).username,
      tradeBalance: 0,
      balanceReceived: 0,
      entities: own.items.map((item) => ({ name: itemNameOf(world, item) })),
      entitiesReceived: theirs.items.map((item) => ({ name: itemNameOf(world, item) })),
    });
    alerts.add(userId, type, { user1: party(one, other), user2: party(other, one) });
  }

  // Expects one of the two parties. For any other user it would return the first side's user.
  const partnerOf = ({ sides: [one, other] }: Deal, userId: number) =>
    one.userId === userId ? other.userId : one.userId;

  /** Adds a trade without sending alerts. Also used to seed trades. */
  function add(offeredBy: number, sides: [Side, Side], transfer = false): Deal {
    const created = clock.date();
    const id = world.nextId('trade');
    const deal: Deal = { id, status: 'open', offeredBy, transfer, sides, created, updated: created };
    deals.set(id, deal);
    return deal;
  }

  function announce(deal: Deal): Deal {
    notify(deal.offeredBy, 'trade-offered', deal);
    notify(partnerOf(deal, deal.offeredBy), 'trade-received', deal);
    return deal;
  }

  /** Whether the item still exists: it may have been opened, or used up for crafting. */
  function exists(item: Item) {
    // The kind of an item shows in which template id it has. Whatever is neither a card nor a
    // sticker is looked up as a pack.
    if ('cardTemplateId' in item) return items.cards.find(item.id) !== undefined;
    if ('stickerTemplateId' in item) return items.stickers.find(item.id) !== undefined;
    return items.packs.find(item.id) !== undefined;
  }

  // Hands over the items without checking anything, so accept has to verify the deal first.
  function settle(deal: Deal) {
    for (const side of deal.sides) {
      for (const item of side.items) {
        // The item is taken off the market before it changes hands, so that the former owner's
        // listing doesn't outlive the trade.
        marketBook(world).withdraw(item);
        items.give(item, partnerOf(deal, side.userId), { type: 'trade' });
      }
    }
    end(deal, 'accepted');
  }

  const isParty = (id: number, userId: number) =>
    deals.get(id)?.sides.some((side) => side.userId === userId) ?? false;

  // Someone else's trade gives the same answer as an unknown id, so outsiders can't tell whether
  // it exists.
  function get(id: number, userId: number): Deal {
    const deal = deals.get(id);
    return deal && isParty(id, userId) ? deal : notFound('This trade doesn’t exist.');
  }

  function getOpen(id: number, userId: number): Deal {
    const deal = get(id, userId);
    return deal.status === 'open' ? deal : refuse('This trade is no longer open.');
  }

  function end(deal: Deal, status: Deal['status']) {
    deal.status = status;
    deal.updated = clock.date();
  }

  return {
    isParty,
    get,
    add,
    settle,

    /** Newest first. */
    of: (userId: number, status: string) =>
      [...deals.values()]
        .filter((deal) => deal.status === status && deal.sides.some((side) => side.userId === userId))
        .reverse(),

    offer(userId: number, partnerId: number, offered: readonly Item[]): Deal {
      if (userId === partnerId) refuse('You can’t trade with yourself.');
      users.get(partnerId);
      const ofUser = (id: number): Side => ({
        userId: id,
        items: offered.filter((item) => item.userId === id),
      });
      // Items are sorted into sides by their current owner, not by what the request says about
      // them.
      const sides: Deal['sides'] = [ofUser(userId), ofUser(partnerId)];
      if (sides.some((side) => side.items.length === 0))
        refuse('Both sides of a trade need at least one item.');
      // An item that belongs to neither user is in neither side. With three items offered and one
      // of them sold to a third user, the sides hold two, and 2 < 3 refuses the offer.
      if (sides[0].items.length + sides[1].items.length < offered.length) {
        refuse('One of these items has a new owner.');
      }
      const busy = offered.find((item) => !isFree(item));
      if (busy) refuse(`${itemNameOf(world, busy)} is in use and can’t be traded right now.`);
      return announce(add(userId, sides));
    },

    // Goes around offer, which would refuse the empty side. No item is checked here, but accept
    // checks the card before it is handed over.
    requestTransfer(userId: number, card: Card): Deal {
      const ownerId = card.userId ?? refuse('This card has no owner.');
      const sides: Deal['sides'] = [
        { userId, items: [] },
        { userId: ownerId, items: [card] },
      ];
      return announce(add(userId, sides, true));
    },

    accept(userId: number, id: number) {
      const deal = getOpen(id, userId);
      if (deal.offeredBy === userId) refuse('You can’t accept your own offer.');
      const { sides } = deal;
      // Items may have been traded, used or opened since the offer, so ownership and state are
      // checked again for both sides. An empty side passes, which transfer requests need.
      const isComplete = sides.every((side) =>
        side.items.every((item) => item.userId === side.userId && isFree(item) && exists(item)),
      );
      if (!isComplete) refuse('One of these items is no longer available.');
      // All checks are done by now, so no item moves unless the whole trade can go through.
      settle(deal);
      for (const side of sides) {
        notify(side.userId, 'trade-accepted', deal);
        advanceQuests(world, side.userId, 'trade');
      }
    },

    /** Declines a trade, or withdraws it if the user made the offer. */
    decline(userId: number, id: number, message: string) {
      // Uses get instead of getOpen, so that a maker who withdraws too late gets a message naming
      // the items received. Other closed trades are refused by getOpen below.
      const { status, offeredBy, sides } = get(id, userId);
      const isMaker = offeredBy === userId;
      if (status === 'accepted' && isMaker) {
        const received = sides.flatMap((side) => (side.userId === userId ? [] : side.items));
        refuse(alreadyAccepted(received.map((item) => itemNameOf(world, item))));
      }
      const deal = getOpen(id, userId);
      end(deal, isMaker ? 'cancelled' : 'declined');
      const byUser = { username: users.get(userId).username };
      alerts.add(
        partnerOf(deal, userId),
        isMaker ? 'trade-cancelled' : 'trade-declined',
        { byUser },
        message,
      );
    },
  };
}

export type TradeBook = ReturnType<typeof createBook>;

export const tradeBook = domainState((world) => {
  // Seeding gets the book as an argument because it runs while tradeBook is still creating it.
  const book = createBook(world);
  seedTrades(world, book);
  return book;
});
