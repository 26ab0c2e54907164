/*
 * Serves the market over HTTP: browsing templates and listings, selling, buying and haggling. The
 * routes read and check the input, leave trades to the market book, and turn its listings and
 * offers into the records that the app expects. Prices become whole cents before they are checked
 * or stored, and bad input ends in a refusal before the book changes. The same book also serves
 * the developer tools and the bot, which are attached here, so their listings appear in these
 * routes too.
 */
import type {
  MarketCounterOffer,
  MarketItemType,
  MarketListing,
  MarketTemplateListing,
} from '@service/records';
import type { Input } from '../../core/Input';
import { pageOf } from '../../core/paging';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { isInSeasons } from '../../world/catalogue/seasons';
import { itemNameOf, type Listing, marketBook, type Offer, templateIdOf } from './book';
import { startMarketBot } from './rivalBot';
import { addMarketTools } from './tools';

const MARKET_TYPES: MarketItemType[] = ['card', 'sticker', 'pack'];

/**
 * Rounds to whole cents, so 1.239 becomes 1.24. A missing number counts as 0, which `requirePrice`
 * then refuses.
 */
const dollarsOf = (input: Input, name: string) => Math.round((input.number(name) ?? 0) * 100) / 100;

/**
 * The check comes after rounding: 0.004 becomes 0 and is refused, so no listing gets a price of 0
 * this way.
 */
function requirePrice(input: Input, name: string): number {
  const price = dollarsOf(input, name);
  return price > 0 ? price : refuse('Please enter a price above 0.');
}

/** If `minOffer` is missing or empty, the seller takes no offers. */
function minOfferOf(body: Input): number | null {
  if (body.text('minOffer').trim() === '') return null;
  // 0 and null differ: 0 takes offers from 0 dollars, null takes none. The comparison uses the
  // unrounded number, so 0.001 goes on to `requirePrice`, is rounded to 0 and refused.
  return body.number('minOffer') === 0 ? 0 : requirePrice(body, 'minOffer');
}

export const market: Domain = ({ api, world, dev }) => {
  const { items, catalogue, users, alerts } = world;
  const book = marketBook(world);
  addMarketTools(world, dev);
  // The bot remembers the demo user's listings and offers at this moment as the ones to leave
  // alone, so it has to start before requests can add more.
  if (world.isRivalActive) startMarketBot(world);
  const userOf = (id: number) => users.shown(users.get(id));

  // Tells the kinds of item apart by their template field, which also narrows the type. Cards are
  // expanded with `items.whole`; stickers and packs go out as they are.
  const itemOf = ({ item }: Listing) => {
    if ('cardTemplateId' in item) return { card: items.whole(item) };
    return 'stickerTemplateId' in item ? { sticker: item } : { pack: item };
  };

  // `userId` matters for cards alone. Offers are shown without it, the template list with the id
  // of the user who asks.
  const templateOf = ({ type, item }: Listing, userId?: number) => {
    const id = templateIdOf(item);
    if (type === 'card') return { cardTemplate: items.template(id, userId) };
    if (type === 'sticker') return { stickerTemplate: catalogue.stickerTemplate(id) };
    return { packTemplate: catalogue.packTemplate(id) };
  };

  // A pack can belong to several seasons, a card or sticker to one. Wrapping that one in an array
  // lets callers treat all three types alike.
  const categoryAndSeasonsOf = (type: MarketItemType, templateId: number) => {
    if (type === 'pack') {
      const { categoryId, properties } = catalogue.packTemplate(templateId);
      return { categoryId, seasons: properties.seasons };
    }
    const { categoryId, properties } =
      type === 'card' ? catalogue.cardTemplate(templateId) : catalogue.stickerTemplate(templateId);
    return { categoryId, seasons: [properties.season] };
  };

  // Packs have no mint batch, so the mint fields are left out for them. No price history is kept,
  // so both comparison prices repeat the current price.
  const shown = (listing: Listing): MarketListing => {
    const { marketId, type, price, minOffer, item } = listing;
    const mint = 'mintBatch' in item ? { mintBatch: item.mintBatch, mintNumber: item.mintNumber } : {};
    return {
      marketId,
      type,
      price,
      minOffer,
      ...mint,
      ...itemOf(listing),
      user: userOf(listing.sellerId),
      currentHourPrice: price,
      previousAvgPrice: price,
    };
  };

  // These are the collections of owned items, not the shelves of the book, which hold what is for
  // sale.
  const shelves = { card: items.cards, sticker: items.stickers, pack: items.packs };
  const owns = (userId: number, type: MarketItemType, templateId: number) =>
    shelves[type].copies(userId, templateId).length > 0;

  // Equal prices are ordered by `marketId`, so the order is always the same: of two listings at 5
  // dollars with ids 7 and 9, 7 comes first. Paging relies on this, or rows could move between
  // pages.
  const byPrice = (one: { price: number; marketId: number }, other: { price: number; marketId: number }) =>
    one.price - other.price || one.marketId - other.marketId;

  // An unknown or missing type falls back to cards instead of being refused.
  const typeOf = (query: Input): MarketItemType =>
    MARKET_TYPES.find((type) => type === query.text('type')) ?? 'card';

  api.get('market/templates', ({ query, user }) => {
    const type = typeOf(query);
    const categoryId = query.number('categoryId') ?? 1;
    const seasons = query.texts('season');
    const isShown = (templateId: number) => {
      const template = categoryAndSeasonsOf(type, templateId);
      // For a pack, one matching season is enough.
      return (
        template.categoryId === categoryId && template.seasons.some((season) => isInSeasons(season, seasons))
      );
    };
    const rows = [...book.shelf(type)]
      .filter(([templateId]) => isShown(templateId))
      .map(([templateId, listings]) => {
        // Finds the cheapest listing in one pass without sorting, which counts when a template has
        // many listings. `reduce` has no start value and would throw on an empty set, so the shelf
        // must not keep a template without listings.
        const cheapest = [...listings].reduce((one, other) => (byPrice(one, other) <= 0 ? one : other));
        return { templateId, cheapest, count: listings.size, isNeeded: !owns(user.id, type, templateId) };
      })
      .filter(({ isNeeded }) => isNeeded || query.flag('need') !== true)
      .sort((one, other) => byPrice(one.cheapest, other.cheapest));
    // Reversing turns the tie order around as well. It has to happen before the page is cut, or
    // just the rows within a page would be reversed.
    if (query.text('price') === 'desc') rows.reverse();
    // The full templates are looked up after paging, so a large market costs this work for one
    // page of rows only.
    return {
      templates: pageOf(rows, query).entries.map(
        ({ templateId, cheapest, count, isNeeded }): MarketTemplateListing => ({
          entityTemplateId: templateId,
          count,
          ...templateOf(cheapest, user.id),
          lowestPrice: cheapest.price,
          isUserNeed: isNeeded,
        }),
      ),
    };
  });

  api.get('market/buy', ({ query }) => {
    // The spread makes a new array, so sorting leaves the book's own order alone. A template that
    // nobody sells gives an empty list.
    const listings = [...(book.shelf(typeOf(query)).get(query.id('templateId')) ?? [])].sort(byPrice);
    // The answer has two shapes: with `page` a flat list of listings, without it one group that
    // holds them all, or no group if there are none.
    if (query.has('page')) {
      const { entries, total } = pageOf(listings, query);
      return { market: entries.map(shown), total };
    }
    return { market: listings.length > 0 ? [listings.map(shown)] : [], total: listings.length };
  });

  api.post('market/buy', ({ body, user }) => book.buy(user.id, body.id('marketId'), body.number('price')));

  api.get('market/listed/:marketId', ({ path }) => shown(book.get(path.id('marketId'))));

  api.get('market/price-history', () => ({ hourly: [] }));

  api.get('market/listed/users/:userId', ({ path, query }) => {
    const userId = path.id('userId');
    const type = typeOf(query);
    const categoryId = query.number('categoryId') ?? 1;
    // The rest object keeps the listing's `type` apart from the requested `type` above. `filter`
    // returns a new array, so reversing it doesn't disturb the book.
    const own = book
      .all()
      .filter(
        ({ sellerId, item, ...listing }) =>
          sellerId === userId &&
          listing.type === type &&
          categoryAndSeasonsOf(type, templateIdOf(item)).categoryId === categoryId,
      )
      // Newest first.
      .reverse();
    const { entries, count, total } = pageOf(own, query);
    return { market: entries.map(shown), count, total };
  });

  api.post('market/list', ({ body, user }) => {
    // Both the price and the lowest offer are checked before `book.list` runs, so a refusal leaves
    // nothing listed and sends no alert.
    const [type, id, price] = [body.text('type'), body.id('id'), requirePrice(body, 'price')];
    const listing = book.list(user.id, type, id, price, minOfferOf(body));
    alerts.add(user.id, 'market-listed', { itemName: itemNameOf(world, listing.item), price });
    return shown(listing);
  });

  // Changing and removing a listing both go through this check, which compares the seller with the
  // signed-in user.
  const ownListing = (path: Input, userId: number) => {
    const listing = book.get(path.id('marketId'));
    return listing.sellerId === userId ? listing : refuse('Only the seller can change this listing.');
  };

  api.patch('market/listed/:marketId', ({ path, body, user }) => {
    const listing = ownListing(path, user.id);
    const price = requirePrice(body, 'price');
    // A missing `minOffer` keeps the old value, while an empty one stops offers. The price was
    // checked above and is stored last, so if either value is refused, the listing stays as it
    // was.
    if (body.raw('minOffer') !== undefined) listing.minOffer = minOfferOf(body);
    listing.price = price;
    return shown(listing);
  });

  api.delete('market/listed/:marketId', ({ path, user }) => book.remove(ownListing(path, user.id)));

  const shownOffer = ({ id, counterPrice, buyerId, listing }: Offer): MarketCounterOffer => ({
    id,
    counterPrice,
    fromUser: userOf(buyerId),
    toUser: userOf(listing.sellerId),
    market: { entityType: listing.type, ...itemOf(listing), ...templateOf(listing) },
  });

  // With `isMaker` these are the offers that the user made, otherwise those for the user's own
  // listings.
  const offersOf = (userId: number, isMaker: boolean) =>
    book
      .offers()
      .filter(({ buyerId, listing }) => (isMaker ? buyerId : listing.sellerId) === userId)
      .map(shownOffer);

  api.get('market/counter-offers', ({ query, user }) => offersOf(user.id, query.flag('self') ?? false));

  // Uses `dollarsOf` instead of `requirePrice`, since a listing may take offers from 0 dollars. A
  // missing price therefore reaches the book as 0.
  api.post('market/counter-offers', ({ body, user }) =>
    shownOffer(book.offer(user.id, body.id('marketId'), dollarsOf(body, 'counterPrice'))),
  );
  api.patch('market/counter-offers/accept', ({ body, user }) => book.accept(user.id, body.id('offerId')));
  api.patch('market/counter-offers/decline', ({ body, user }) => book.decline(user.id, body.id('offerId')));
  // Answers with the offers that the user still has open as a buyer, read after this one is taken
  // back.
  api.delete('market/counter-offers/:offerId', ({ path, user }) => {
    book.takeBack(user.id, path.id('offerId'));
    return offersOf(user.id, true);
  });
};
