import { RIVAL } from '../../world/seedUsers';
import type { World } from '../../world/World';
import { type Listing, marketBook, type Offer } from './book';
import { priceOfCard } from './prices';

/**
 * What the user `rival` can do on the market. If there is no suitable card or listing, nothing happens. `answer` acts
 * for the seller of the listing, who may be another user.
 */
export function createDealer(world: World) {
  const { items, users, random: randomFor } = world;
  const book = marketBook(world);
  const random = randomFor('dealer');
  const rivalId = users.named(RIVAL.username).id;

  return {
    /** Newest last. */
    listingsOf: (userId: number) => book.all().filter(({ sellerId }) => sellerId === userId),

    list() {
      const [card] = random.some(
        items.cards.of(rivalId).filter(({ status }) => status === 'available'),
        1,
      );
      if (!card) return undefined;
      const price = priceOfCard(world, card.cardTemplateId, random);
      return book.list(rivalId, 'card', card.id, price, Math.round(price * 70) / 100);
    },

    offer(listings: readonly Listing[]) {
      const listing = listings.findLast(({ minOffer }) => minOffer);
      if (!listing) return undefined;
      const counterPrice = Math.max(listing.minOffer ?? 0, Math.round(listing.price * 85) / 100);
      return book.offer(rivalId, listing.marketId, counterPrice);
    },

    answer({ id, listing }: Offer, isAccepted: boolean) {
      if (isAccepted) book.accept(listing.sellerId, id);
      else book.decline(listing.sellerId, id);
    },

    offersOf: (userId: number) => book.offers().filter(({ buyerId }) => buyerId === userId),

    buy(listings: readonly Listing[]) {
      const listing = listings.at(-1);
      if (listing) book.buy(rivalId, listing.marketId, listing.price);
    },
  };
}
