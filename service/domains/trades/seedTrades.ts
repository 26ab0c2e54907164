import { DEMO, RIVAL } from '../../world/seedUsers';
import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import type { TradeBook } from './book';

/** A few past trades, an open one each way and a request for a card. */
export function seedTrades({ users, items, clock, random: randomFor }: World, book: TradeBook) {
  const random = randomFor('trades');
  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);
  if (!demo || !rival) return;

  const side = (userId: number, amount: number) => ({
    userId,
    items: random.some(
      items.cards.of(userId).filter(({ status }) => status === 'available'),
      amount,
    ),
  });

  const crowd = users.all().filter(({ id }) => id !== demo.id && items.cards.of(id).length > 3);
  const partners = [rival, rival, rival, ...random.some(crowd, 4)];
  partners.forEach(({ id }, place) => {
    clock.ago((partners.length - place) * 3 * DAY, () =>
      book.settle(book.add(id, [side(id, 1), side(demo.id, 2)])),
    );
  });
  clock.ago(DAY, () => {
    book.add(demo.id, [side(demo.id, 2), side(rival.id, 1)]);
    book.add(rival.id, [side(rival.id, 1), side(demo.id, 1)]);
    book.add(rival.id, [{ userId: rival.id, items: [] }, side(demo.id, 1)], true);
  });
}
