import { tierOf } from '../../world/catalogue/tiers';
import { DEMO, RIVAL } from '../../world/seedUsers';
import type { World } from '../../world/World';
import type { MarketBook } from './book';

const LISTED_BY_OTHERS = 400;

/** A legendary card that the demonstration user lacks, from several sellers: with offers and tokens, and without. */
function seedWanted({ users, items, catalogue, random: randomFor }: World, book: MarketBook, demoId: number) {
  const random = randomFor('wanted card');
  const wanted = catalogue.cardTemplates.find(
    ({ id, season, treatment }) =>
      season.id === '2022' &&
      treatment.tier === 'Tier 3 Legendary' &&
      items.cards.copies(demoId, id).length === 0,
  );
  if (!wanted) return;
  const sellers = random.some(
    users.all().filter(({ id, verifiedEmail }) => id !== demoId && verifiedEmail),
    8,
  );
  sellers.forEach((seller, place) => {
    const card = items.mintCard(wanted.id, seller.id);
    if (place % 3 === 0) card.ethStatus = 'created';
    const price = 12 + place * 1.5;
    book.list(seller.id, 'card', card.id, price, place % 2 === 0 ? price - 2 : null);
  });
}

/** A market with something of everything, and offers both ways between the two players. */
export function seedMarket(world: World, book: MarketBook) {
  const { users, items, catalogue, random: randomFor } = world;
  const random = randomFor('market');
  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);
  if (!demo || !rival) return;

  const priceOf = (weight: number) =>
    Math.max(1, Math.round((3000 / (weight + 15)) * (0.5 + random.fraction())) / 10);
  const cardPrice = (templateId: number) =>
    priceOf(tierOf(catalogue.cardTemplate(templateId).treatment.tier).weight);

  const others = items.cards
    .all()
    .filter(({ userId, status }) => userId !== demo.id && userId && status === 'available');
  for (const { id, userId = 0, cardTemplateId } of random.some(others, LISTED_BY_OTHERS)) {
    const price = cardPrice(cardTemplateId);
    book.list(userId, 'card', id, price, random.chance(0.5) ? Math.round(price * 70) / 100 : null);
  }
  for (const { id } of random.some(items.stickers.of(rival.id), 12)) {
    book.list(rival.id, 'sticker', id, priceOf(20), 1);
  }
  const [pack] = items.packs.of(rival.id).filter(({ packTemplate }) => !packTemplate.comingSoon);
  if (pack) book.list(rival.id, 'pack', pack.id, 4.5, 3);

  const own = random.some(
    items.cards
      .of(demo.id)
      .filter(
        ({ status, cardTemplateId }) =>
          status === 'available' && catalogue.cardTemplate(cardTemplateId).categoryId === 1,
      ),
    26,
  );
  const listed = own.map(({ id, cardTemplateId }) => {
    const price = cardPrice(cardTemplateId);
    return book.list(demo.id, 'card', id, price, Math.round(price * 50) / 100);
  });
  for (const listing of listed.slice(0, 2)) {
    book.addOffer(listing, rival.id, Math.round(listing.price * 80) / 100);
  }
  const wanted = book.all().find(({ sellerId, minOffer }) => sellerId === rival.id && minOffer !== null);
  if (wanted) book.addOffer(wanted, demo.id, wanted.price);
  seedWanted(world, book, demo.id);
}
