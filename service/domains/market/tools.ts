/*
 * Adds developer actions that move the market by hand, without waiting for the bot. The first
 * three let a dealer act for the second user or for a seller; it does nothing when no card or
 * listing fits, and the actions turn that into a refusal with a reason. The last one creates cards
 * in bulk and lists them directly in the book.
 */
import { refuse } from '../../core/Refusal';
import type { DevTools } from '../../dev/devTools';
import type { World } from '../../world/World';
import { marketBook } from './book';
import { createDealer } from './dealer';
import { priceOfCard } from './prices';

const MAX_LISTINGS = 100_000;

export function addMarketTools(world: World, dev: DevTools) {
  const { catalogue, items, users } = world;
  const dealer = createDealer(world);

  dev.action('rival-lists', 'Second user: list a card on the market', {}, () => {
    if (!dealer.list()) refuse('The second user has no available card.');
  });

  dev.action(
    'rival-makes-offer',
    'Second user: make an offer for what a user listed last',
    { user: 'collector' },
    (input) => {
      const { id } = users.named(input.text('user'));
      if (!dealer.offer(dealer.listingsOf(id))) refuse('This user has no listing that takes offers.');
    },
  );

  dev.action(
    'answer-offer',
    'Answer a user’s newest offer on the market',
    { user: 'collector', answer: ['accept', 'decline'] },
    (input) => {
      const offer = dealer.offersOf(users.named(input.text('user')).id).at(-1);
      if (!offer) return refuse('This user has no open offers.');
      // Anything except `decline` accepts. The dealer answers as the seller of the listing,
      // whoever that is.
      dealer.answer(offer, input.text('answer') !== 'decline');
    },
  );

  dev.action('fill-market', 'Fill the market with cards for sale', { listings: 30_000 }, (input) => {
    const random = world.random('large market');
    const book = marketBook(world);
    const sellers = users.all().filter(({ verifiedEmail }) => verifiedEmail);
    // A missing number gives 0 and a negative one skips the loop, so nothing is added; 250,000 is
    // cut to 100,000.
    const amount = Math.min(Math.round(input.number('listings') ?? 0), MAX_LISTINGS);
    for (let count = 0; count < amount; count++) {
      const { id: templateId } = random.pick(catalogue.cardTemplates);
      const { id: sellerId } = random.pick(sellers);
      const price = priceOfCard(world, templateId, random);
      // Each listing gets a newly minted card, so the cards that users already own stay as they
      // are.
      book.list(sellerId, 'card', items.mintCard(templateId, sellerId).id, price, null);
    }
    // Counts the whole market, including what was listed before.
    return { listings: book.all().length };
  });
}
