/*
 * Keeps what is for sale and the offers made for it, and carries out sales. A listing is recorded
 * in three places: the map by id, the shelves by type and template, and the fields on the item
 * itself. `add` and `remove` keep the two indexes in step, while `list` and `remove` set and clear
 * the item's fields. Buying and accepting an offer both end in `sell`, which moves the money and
 * the item and closes the listing.
 */
import type { Card, MarketItemType, Sticker } from '@service/records';
import { notFound, refuse } from '../../core/Refusal';
import type { OwnedPack } from '../../world/items';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';
import { advanceQuests } from '../quests/book';
import { seedMarket } from './seedMarket';

/**
 * The seller's share in tenths of the price. A sale at $20 brings $18; at $0.35 it is 31.5 cents,
 * rounded to $0.32.
 */
const SELLERS_TENTHS = 9;

/** Calculated in cents, because rounding errors would sometimes cost the seller a cent. */
const incomeOf = (price: number) => Math.round((Math.round(100 * price) * SELLERS_TENTHS) / 10) / 100;

export type Item = Card | Sticker | OwnedPack;

export interface Listing {
  marketId: number;
  type: MarketItemType;
  item: Item;
  sellerId: number;
  price: number;
  /** The lowest counteroffer that users can make. Null if the seller takes none. */
  minOffer: number | null;
}

/**
 * Refers to the listing object itself. `remove` compares by identity to find the offers of a
 * listing, so a copy of the listing would leave its offers open.
 */
export interface Offer {
  id: number;
  listing: Listing;
  buyerId: number;
  counterPrice: number;
}

/**
 * The kinds of item are told apart by which id property they have. An item with neither a card nor
 * a sticker template id is taken for a pack.
 */
export const templateIdOf = (item: Item) =>
  'cardTemplateId' in item
    ? item.cardTemplateId
    : 'stickerTemplateId' in item
      ? item.stickerTemplateId
      : item.packTemplateId;

function templateOf({ catalogue }: World, item: Item) {
  const id = templateIdOf(item);
  if ('cardTemplateId' in item) return catalogue.cardTemplate(id);
  return 'stickerTemplateId' in item ? catalogue.stickerTemplate(id) : catalogue.packTemplate(id);
}

/**
 * Some templates have a `title` and others a `name`, so the property that is present decides.
 */
export function itemNameOf(world: World, item: Item): string {
  const template = templateOf(world, item);
  return 'title' in template ? template.title : template.name;
}

export const alreadyAccepted = (itemNames: readonly string[]) =>
  `This offer was already accepted: you now have ${itemNames.join(' and ')}.`;

function createBook(world: World) {
  const { items, funds, alerts } = world;
  const listings = new Map<number, Listing>();
  /** Listings by type and template id. */
  const shelves = new Map<string, Map<number, Set<Listing>>>();
  const offers = new Map<number, Offer>();
  // `remove` deletes an accepted offer along with the others, so it is kept here for `takeBack` to
  // recognize.
  const acceptedOffers = new Map<number, Offer>();

  // Turns the type from a request into a MarketItemType and looks up the item. Types other than
  // these three are refused.
  function find(type: string, id: number): { type: MarketItemType; item: Item } {
    if (type === 'card') return { type, item: items.card(id) };
    if (type === 'sticker') return { type, item: items.sticker(id) };
    if (type === 'pack') return { type, item: items.pack(id) };
    return refuse('This kind of item can’t be sold.');
  }

  function add(listing: Listing) {
    listings.set(listing.marketId, listing);
    const shelf = shelves.get(listing.type) ?? new Map<number, Set<Listing>>();
    shelves.set(listing.type, shelf);
    const templateId = templateIdOf(listing.item);
    shelf.set(templateId, (shelf.get(templateId) ?? new Set()).add(listing));
  }

  // Undoes `add` and frees the item, whoever owns it next. All offers for the listing are dropped
  // without an alert to their buyers.
  function remove(listing: Listing) {
    listings.delete(listing.marketId);
    const shelf = shelves.get(listing.type);
    const templateId = templateIdOf(listing.item);
    const others = shelf?.get(templateId);
    others?.delete(listing);
    // An empty set is dropped, so a template id is on the shelf only while something of it is for
    // sale.
    if (others?.size === 0) shelf?.delete(templateId);
    for (const offer of offers.values()) if (offer.listing === listing) offers.delete(offer.id);
    listing.item.isMarketList = false;
    listing.item.marketId = undefined;
    if ('status' in listing.item) listing.item.status = 'available';
  }

  // The price is passed in because an accepted offer sells at the counteroffer, not at the listed
  // price. The buyer pays all of it, and the seller receives the share from incomeOf.
  function sell(listing: Listing, buyerId: number, price: number) {
    const { item, sellerId } = listing;
    const itemName = itemNameOf(world, item);
    const { categoryId } = templateOf(world, item);
    funds.change(buyerId, { usd: -price }, `Bought ${listing.type}`, itemName);
    funds.change(sellerId, { usd: incomeOf(price) }, `Sold ${listing.type}`, itemName);
    // Comes before the item changes hands, so the new owner gets it without the marks of the old
    // listing.
    remove(listing);
    items.give(item, buyerId, { type: 'market', value: price, costType: 'usd' });
    alerts.add(buyerId, 'market-bought', { itemName, price });
    alerts.add(sellerId, 'market-sold', { itemName, price });
    advanceQuests(world, buyerId, 'buyOnMarket', 1, categoryId);
    advanceQuests(world, sellerId, 'sell', 1, categoryId);
  }

  const get = (marketId: number) => listings.get(marketId) ?? notFound('This item is no longer for sale.');
  const getOffer = (id: number) => offers.get(id) ?? notFound('This offer is no longer open.');

  /** Adds an offer without sending an alert. Also used to seed offers. */
  function addOffer(listing: Listing, buyerId: number, counterPrice: number): Offer {
    const offer = { id: world.nextId('offer'), listing, buyerId, counterPrice };
    offers.set(offer.id, offer);
    return offer;
  }

  return {
    get,
    addOffer,
    all: () => [...listings.values()],
    /** The listings of one type ('card', 'sticker' or 'pack'), by template id. */
    shelf: (type: string): ReadonlyMap<number, ReadonlySet<Listing>> => shelves.get(type) ?? new Map(),
    offers: () => [...offers.values()],

    list(sellerId: number, kind: string, id: number, price: number, minOffer: number | null) {
      const { type, item } = find(kind, id);
      // `refuse` throws, so none of the checks needs a return, and nothing has changed yet when
      // one of them fails.
      if (item.userId !== sellerId) refuse('This item isn’t yours.');
      if (item.isMarketList || ('status' in item && item.status !== 'available')) {
        refuse('This item can’t be sold right now.');
      }
      if ('packTemplate' in item && item.packTemplate.comingSoon) refuse('This pack can’t be sold yet.');
      const marketId = world.nextId('listing');
      const listing: Listing = { marketId, type, item, sellerId, price, minOffer };
      add(listing);
      item.isMarketList = true;
      item.marketId = marketId;
      if ('status' in item) item.status = 'market';
      // An item that is put up for sale leaves the trade list. `remove` doesn't put it back.
      if ('isTradeList' in item) item.isTradeList = false;
      return listing;
    },

    // Does nothing if the item isn't listed, so callers needn't check first.
    withdraw(item: Item) {
      const listing = item.marketId === undefined ? undefined : listings.get(item.marketId);
      if (listing) remove(listing);
    },

    buy(buyerId: number, marketId: number, price: number | undefined) {
      const listing = get(marketId);
      if (listing.sellerId === buyerId) refuse('This item is already yours.');
      // `price` is what the buyer expects to pay. If it is missing or differs from the listing,
      // the sale is refused, so nobody pays an amount they didn't agree to.
      if (listing.price !== price) refuse('The price of this item has changed.');
      sell(listing, buyerId, listing.price);
    },

    offer(buyerId: number, marketId: number, counterPrice: number) {
      const listing = get(marketId);
      if (listing.sellerId === buyerId) refuse('This item is already yours.');
      if (listing.minOffer === null) refuse('The seller isn’t taking offers for this item.');
      // Written as a negation so that NaN is refused as well as zero and negative amounts.
      if (!(counterPrice > 0)) refuse('Please enter an amount.');
      // The minimum itself is allowed: with a minOffer of 5, an offer of 4.99 is refused and 5 is
      // accepted.
      if (counterPrice < (listing.minOffer ?? 0))
        refuse(`Offers for this item start at $${listing.minOffer}.`);
      // The money is only checked, not set aside. The buyer may spend it before the seller
      // answers, which is why `accept` checks again.
      if (funds.of(buyerId).usd < counterPrice) refuse('You don’t have enough funds.');
      const offer = addOffer(listing, buyerId, counterPrice);
      const itemName = itemNameOf(world, listing.item);
      alerts.add(listing.sellerId, 'market-offer-created', { itemName, price: listing.price, counterPrice });
      return offer;
    },

    accept(sellerId: number, offerId: number) {
      const offer = getOffer(offerId);
      const { listing, buyerId, counterPrice } = offer;
      if (listing.sellerId !== sellerId) refuse('This offer isn’t for you.');
      const itemName = itemNameOf(world, listing.item);
      if (funds.of(buyerId).usd < counterPrice)
        refuse('The buyer no longer has enough funds for this offer.');
      sell(listing, buyerId, counterPrice);
      // Uses the offer read at the start, because `sell` has already removed it from the open
      // ones. It is stored after the sale, so a sale that throws isn't recorded as accepted.
      acceptedOffers.set(offerId, offer);
      alerts.add(buyerId, 'market-offer-accepted', { itemName, price: counterPrice });
    },

    decline(sellerId: number, offerId: number) {
      const { listing, buyerId, counterPrice } = getOffer(offerId);
      if (listing.sellerId !== sellerId) refuse('This offer isn’t for you.');
      offers.delete(offerId);
      alerts.add(buyerId, 'market-offer-declined', {
        itemName: itemNameOf(world, listing.item),
        price: counterPrice,
      });
    },

    takeBack(buyerId: number, offerId: number) {
      const accepted = acceptedOffers.get(offerId);
      // Checked before getOffer, which would only say that the offer is no longer open. The buyer
      // learns instead that the item is now theirs.
      if (accepted?.buyerId === buyerId) refuse(alreadyAccepted([itemNameOf(world, accepted.listing.item)]));
      if (getOffer(offerId).buyerId !== buyerId) refuse('This offer isn’t yours.');
      offers.delete(offerId);
    },

    remove,
  };
}

export type MarketBook = ReturnType<typeof createBook>;

/**
 * seedMarket gets the book as an argument because it runs before this callback has returned it.
 */
export const marketBook = domainState((world) => {
  const book = createBook(world);
  seedMarket(world, book);
  return book;
});
