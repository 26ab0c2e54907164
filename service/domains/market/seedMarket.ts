/*
 * Fills a new market book so that the app has something to show from the start. Cards of other
 * users are listed first, then the second user's stickers and a pack, then the demo user's cards;
 * offers in both directions follow, as they need listings to refer to. Choices and prices come
 * from named random generators of the world, so adding or reordering draws on one of them changes
 * what comes after it. Items that nobody owns yet are created for their seller before they are
 * listed.
 */
import { memoizeBySeed } from '../../world/parts';
import { DEMO, RIVAL } from '../../world/seedUsers';
import type { World } from '../../world/World';
import type { MarketBook } from './book';
import { priceOf, priceOfCard } from './prices';

const LISTED_BY_OTHERS = 400;

/** Several users sell a legendary card that the demo user doesn't have. */
function seedWanted({ users, items, catalogue, random: randomFor }: World, book: MarketBook, demoId: number) {
  const random = randomFor('wanted card');
  const owned = new Set(items.cards.peek(demoId).map(({ cardTemplateId }) => cardTemplateId));
  // Takes the first match in the catalogue. If the demo user owns all such cards, this part is
  // skipped.
  const wanted = catalogue.cardTemplates.find(
    ({ id, season, treatment }) =>
      season.id === '2022' && treatment.tier === 'Tier 3 Legendary' && !owned.has(id),
  );
  if (!wanted) return;
  const sellers = random.some(
    users.all().filter(({ id, verifiedEmail }) => id !== demoId && verifiedEmail),
    8,
  );
  // With eight sellers, prices rise from 12 to 22.5 dollars in steps of 1.5. Sellers with an even
  // index take offers from 2 dollars below: index 2 asks 15 and takes 13.
  sellers.forEach((seller, index) => {
    const card = items.mintCard(wanted.id, seller.id);
    if (index % 3 === 0) card.ethStatus = 'created';
    const price = 12 + index * 1.5;
    book.list(seller.id, 'card', card.id, price, index % 2 === 0 ? price - 2 : null);
  });
}

function seedStickersAndPacks(
  { users, items, catalogue, random: randomFor }: World,
  book: MarketBook,
  demoId: number,
  rivalId: number,
) {
  const random = randomFor('stickers and packs for sale');
  const sellers = users.all().filter(({ id, verifiedEmail }) => id !== demoId && verifiedEmail);
  // About half of the listings take offers, from 70 percent of the price: 4.5 dollars gives 3.15.
  const sell = (type: 'sticker' | 'pack', sellerId: number, id: number, price: number) =>
    book.list(sellerId, type, id, price, random.chance(0.5) ? Math.round(price * 70) / 100 : null);

  // With weight 20, a random fraction of 0.5 gives 3000 / 35 = 85.7, rounded to 86 and divided by
  // 10: 8.6 dollars.
  for (const { id: templateId } of random.some(catalogue.stickerTemplates, 60)) {
    const { id: sellerId } = random.pick(sellers);
    sell('sticker', sellerId, items.mintSticker(templateId, sellerId).id, priceOf(20, random));
  }
  const packTemplates = catalogue.packTemplates.filter(({ comingSoon }) => !comingSoon);
  for (const { id: templateId } of packTemplates) {
    for (const { id: sellerId } of random.some(sellers, 3)) {
      sell('pack', sellerId, items.addPack(templateId, sellerId).id, priceOf(30, random));
    }
  }

  const ownStickers = items.stickers.peek(demoId).filter(({ status }) => status === 'available');
  // Stickers come before packs. The offers below rely on this order.
  const own = [
    ...random.some(ownStickers, 4).map(({ id }) => book.list(demoId, 'sticker', id, 3.5, 2)),
    ...packTemplates.slice(0, 2).map(({ id }) => {
      const pack = items.addPack(id, demoId);
      return book.list(demoId, 'pack', pack.id, 6, 4);
    }),
  ];
  // The first entry is normally a sticker and the last a pack, so the demo user gets an offer for
  // each type. One dollar below the price is 2.5 and 5, above the lowest offers of 2 and 4.
  for (const listing of [own[0], own.at(-1)]) if (listing) book.addOffer(listing, rivalId, listing.price - 1);
}

/**
 * The result is kept by seed, so it holds plain ids instead of the live cards of one world.
 * Sorting by id makes the later random choice independent of the order in which users and cards
 * are walked.
 */
const forSale = memoizeBySeed(({ users, items }: World) =>
  users
    .all()
    .flatMap(({ id, email }) => (email === DEMO.email ? [] : items.cards.peek(id)))
    .filter(({ status }) => status === 'available')
    .map(({ id, userId, cardTemplateId }) => ({ id, userId, cardTemplateId }))
    .sort((one, other) => one.id - other.id),
);

/**
 * Needs both the demo user and the second user; without either, the market stays empty.
 */
export function seedMarket(world: World, book: MarketBook) {
  const { users, items, catalogue, random: randomFor } = world;
  const random = randomFor('market');
  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);
  if (!demo || !rival) return;

  const cardPrice = (templateId: number) => priceOfCard(world, templateId, random);

  for (const { id, userId = 0, cardTemplateId } of random.some(forSale(world), LISTED_BY_OTHERS)) {
    const price = cardPrice(cardTemplateId);
    book.list(userId, 'card', id, price, random.chance(0.5) ? Math.round(price * 70) / 100 : null);
  }
  // `priceOf` never goes below 1 dollar, so a lowest offer of 1 can't exceed the price.
  for (const { id } of random.some(items.stickers.peek(rival.id), 12)) {
    book.list(rival.id, 'sticker', id, priceOf(20, random), 1);
  }
  const [pack] = items.packs.of(rival.id).filter(({ packTemplate }) => !packTemplate.comingSoon);
  if (pack) book.list(rival.id, 'pack', pack.id, 4.5, 3);

  const own = random.some(
    items.cards
      .peek(demo.id)
      .filter(
        ({ status, cardTemplateId }) =>
          status === 'available' && catalogue.cardTemplate(cardTemplateId).categoryId === 1,
      ),
    26,
  );
  const listed = own.map(({ id, cardTemplateId }) => {
    const price = cardPrice(cardTemplateId);
    // The floor is half the price, so the second user's offers of 80 percent below are high
    // enough: a card at 10 dollars takes offers from 5 and gets one of 8.
    return book.list(demo.id, 'card', id, price, Math.round(price * 50) / 100);
  });
  for (const listing of listed.slice(0, 2)) {
    book.addOffer(listing, rival.id, Math.round(listing.price * 80) / 100);
  }
  // Has to come after the second user's listings above. The demo user offers the full price.
  const wanted = book.all().find(({ sellerId, minOffer }) => sellerId === rival.id && minOffer !== null);
  if (wanted) book.addOffer(wanted, demo.id, wanted.price);
  seedWanted(world, book, demo.id);
  seedStickersAndPacks(world, book, demo.id, rival.id);
}
