/*
 * Fills a new trade book with a history of accepted trades and a few open ones between the demo
 * user and others. It goes from the oldest to the newest, because the book lists trades by
 * insertion and not by date. Without both seed users, it adds nothing.
 */
import { DEMO, RIVAL } from '../../world/seedUsers';
import { DAY } from '../../world/time';
import type { World } from '../../world/World';
import type { TradeBook } from './book';

export function seedTrades({ users, items, clock, random: randomFor }: World, book: TradeBook) {
  const random = randomFor('trades');
  const demo = users.byEmail(DEMO.email);
  const rival = users.byEmail(RIVAL.email);
  if (!demo || !rival) return;

  // Picks from the cards that are available at the time of the call, so cards that moved in an
  // earlier settled trade count for their new owner.
  const side = (userId: number, amount: number) => {
    const free = items.cards.peek(userId).filter(({ status }) => status === 'available');
    return { userId, items: random.some(free, amount).map(({ id }) => items.card(id)) };
  };

  const crowd = users.all().filter(({ id }) => id !== demo.id && items.cards.peek(id).length > 3);
  // The rival comes first and so gets the oldest trades. With seven partners, the first trade is 7
  // × 3 = 21 days old and the last one 3 days.
  const partners = [rival, rival, rival, ...random.some(crowd, 4)];
  partners.forEach(({ id }, index) => {
    clock.ago((partners.length - index) * 3 * DAY, () =>
      book.settle(book.add(id, [side(id, 1), side(demo.id, 2)])),
    );
  });
  clock.ago(DAY, () => {
    book.add(demo.id, [side(demo.id, 2), side(rival.id, 1)]);
    book.add(rival.id, [side(rival.id, 1), side(demo.id, 1)]);
    // The last argument marks a transfer request, so the maker's side is empty. One request goes
    // in each direction.
    book.add(rival.id, [{ userId: rival.id, items: [] }, side(demo.id, 1)], true);
    book.add(demo.id, [{ userId: demo.id, items: [] }, side(rival.id, 1)], true);
    // In the app, users can't offer stickers, but trades with stickers must show correctly too.
    const stickers = { userId: rival.id, items: items.stickers.of(rival.id).slice(0, 2) };
    const pack = { userId: demo.id, items: items.packs.of(demo.id).slice(-1) };
    book.add(rival.id, [stickers, pack]);
  });
}
