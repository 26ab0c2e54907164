import type { MarketCounterOffer, MarketListing, MarketTemplateListing } from '@/data/records';
import type { Input } from '../../core/Input';
import { pageOf } from '../../core/paging';
import { refuse } from '../../core/Refusal';
import type { Domain } from '../../Domain';
import { isInSeasons } from '../../world/catalogue/seasons';
import { groupBy } from '../../world/groupBy';
import { type Listing, marketBook, type Offer, templateIdOf } from './book';

/** A price that must be there. */
function amount(input: Input, name: string): number {
  const value = input.number(name);
  return value !== undefined && value > 0
    ? Math.round(value * 100) / 100
    : refuse('Please enter a price above 0.');
}

/** Null, or an empty text, for a seller who takes no offers. */
const minOfferOf = (body: Input) => (body.text('minOffer').trim() === '' ? null : amount(body, 'minOffer'));

export const market: Domain = ({ api, world }) => {
  const { items, catalogue, users } = world;
  const book = marketBook(world);
  const userOf = (id: number) => users.shown(users.get(id));

  const itemOf = ({ item }: Listing) => {
    if ('cardTemplateId' in item) return { card: items.shown(item) };
    return 'stickerTemplateId' in item ? { sticker: item } : { pack: item };
  };

  const templateOf = ({ type, item }: Listing, userId?: number) => {
    const id = templateIdOf(item);
    if (type === 'card') return { cardTemplate: items.template(id, userId) };
    if (type === 'sticker') return { stickerTemplate: catalogue.stickerTemplate(id) };
    return { packTemplate: catalogue.packTemplate(id) };
  };

  const seasonsOf = ({ type, item }: Listing) => {
    const id = templateIdOf(item);
    if (type === 'card') return [catalogue.cardTemplate(id).properties.season];
    if (type === 'sticker') return [catalogue.stickerTemplate(id).properties.season];
    return catalogue.packTemplate(id).properties.seasons;
  };

  const categoryOf = ({ type, item }: Listing) => {
    const id = templateIdOf(item);
    if (type === 'card') return catalogue.cardTemplate(id).categoryId;
    return (type === 'sticker' ? catalogue.stickerTemplate(id) : catalogue.packTemplate(id)).categoryId;
  };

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

  const owns = ({ item }: Listing, userId: number) => {
    const id = templateIdOf(item);
    if ('cardTemplateId' in item) return items.cards.copies(userId, id).length > 0;
    return (
      (('stickerTemplateId' in item ? items.stickers : items.packs).copies(userId, id) as unknown[]).length >
      0
    );
  };

  const byPrice = (one: { price: number; marketId: number }, other: { price: number; marketId: number }) =>
    one.price - other.price || one.marketId - other.marketId;

  api.get('market/templates', ({ query, user }) => {
    const type = query.text('type') || 'card';
    const categoryId = query.number('categoryId') ?? 1;
    const seasons = query.texts('season');
    const listings = book
      .all()
      .filter(
        (listing) =>
          listing.type === type &&
          categoryOf(listing) === categoryId &&
          seasonsOf(listing).some((season) => isInSeasons(season, seasons)),
      )
      .sort(byPrice);
    const rows = [...groupBy(listings, ({ item }) => templateIdOf(item))]
      .flatMap(([entityTemplateId, [cheapest, ...others]]) =>
        cheapest ? [{ entityTemplateId, cheapest, count: others.length + 1 }] : [],
      )
      .filter(({ cheapest }) => query.flag('need') !== true || !owns(cheapest, user.id));
    if (query.text('price') === 'desc') rows.reverse();
    const { entries } = pageOf(rows, query);
    return {
      templates: entries.map(
        ({ entityTemplateId, cheapest, count }): MarketTemplateListing => ({
          entityTemplateId,
          count,
          ...templateOf(cheapest, user.id),
          lowestPrice: cheapest.price,
          isUserNeed: !owns(cheapest, user.id),
        }),
      ),
    };
  });

  api.get('market/buy', ({ query }) => {
    const type = query.text('type') || 'card';
    const templateId = query.id('templateId');
    const listings = book
      .all()
      .filter((listing) => listing.type === type && templateIdOf(listing.item) === templateId)
      .sort(byPrice);
    if (query.has('page')) {
      const { entries, total } = pageOf(listings, query);
      return { market: entries.map(shown), total };
    }
    return { market: listings.length > 0 ? [listings.map(shown)] : [], total: listings.length };
  });

  api.post('market/buy', ({ body, user }) => book.buy(user.id, body.id('marketId'), body.number('price')));

  api.get('market/listed', ({ query }) => shown(book.get(query.id('marketId'))));
  api.get('market/listed/:marketId', ({ path }) => shown(book.get(path.id('marketId'))));

  api.get('market/price-history', () => ({ hourly: [] }));

  api.get('market/listed/users/:userId', ({ path, query }) => {
    const userId = path.id('userId');
    const type = query.text('type') || 'card';
    const categoryId = query.number('categoryId') ?? 1;
    const own = book
      .all()
      .filter(
        (listing) =>
          listing.sellerId === userId && listing.type === type && categoryOf(listing) === categoryId,
      );
    const { entries, count, total } = pageOf(own, query);
    return { market: entries.map(shown), count, total };
  });

  api.post('market/list', ({ body, user }) =>
    shown(book.list(user.id, body.text('type'), body.id('id'), amount(body, 'price'), minOfferOf(body))),
  );

  const ownListing = (path: Input, userId: number) => {
    const listing = book.get(path.id('marketId'));
    return listing.sellerId === userId ? listing : refuse('Only the seller can change this listing.');
  };

  api.patch('market/listed/:marketId', ({ path, body, user }) => {
    const listing = ownListing(path, user.id);
    const price = amount(body, 'price');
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

  const offersOf = (userId: number, isMaker: boolean) =>
    book
      .offers()
      .filter(({ buyerId, listing }) => (isMaker ? buyerId : listing.sellerId) === userId)
      .map(shownOffer);

  api.get('market/counter-offers', ({ query, user }) => offersOf(user.id, query.flag('self') ?? false));

  api.post('market/counter-offers', ({ body, user }) =>
    shownOffer(book.offer(user.id, body.id('marketId'), body.number('counterPrice'))),
  );
  api.patch('market/counter-offers/accept', ({ body, user }) => book.accept(user.id, body.id('offerId')));
  api.patch('market/counter-offers/decline', ({ body, user }) => book.decline(user.id, body.id('offerId')));
  api.delete('market/counter-offers/:offerId', ({ path, user }) => {
    book.takeBack(user.id, path.id('offerId'));
    return offersOf(user.id, true);
  });
};
