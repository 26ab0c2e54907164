/*
 * Adds developer actions that make a second user, found by the seeded rival's name, offer and
 * answer trades, write in chats and buy listings. They change the world through the trade book,
 * the chat rooms and the market book, so the rules of those parts apply to this user too. If the
 * world says that the rival is active, a trading bot is started as well.
 */
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { RIVAL } from '../world/seedUsers';
import { chatRooms, tradeRoom } from './chat';
import { marketBook } from './market/book';
import { tradeBook } from './trades/book';
import { freeCards, startTradingBot } from './trades/rivalBot';

export const secondUser: Domain = ({ world, dev }) => {
  const { users } = world;
  // A function, not a constant, so the user is looked up when an action runs and not while the
  // domain is set up.
  const rivalId = () => users.named(RIVAL.username).id;

  const freeCard = (userId: number) => freeCards(world, userId)[0] ?? refuse('No card is available.');

  dev.action('rival-offers-trade', 'Second user: offer a trade', { user: 'collector' }, (input) => {
    const { id } = users.named(input.text('user'));
    // Both cards are picked before offer is called, so if either user has no free card, the
    // refusal comes before a trade exists.
    tradeBook(world).offer(rivalId(), id, [freeCard(rivalId()), freeCard(id)]);
  });

  dev.action(
    'rival-answers-trade',
    'Second user: answer the newest trade offer',
    { answer: ['accept', 'decline'], message: 'Not for me, thanks.' },
    (input) => {
      const book = tradeBook(world);
      // Trades that the rival offered itself can be in this list too, and it must not answer
      // those. Taking the first match relies on the book listing new trades first.
      const newest = book.of(rivalId(), 'open').find(({ offeredBy }) => offeredBy !== rivalId());
      if (!newest) return refuse('The second user has no trade offers to answer.');
      if (input.text('answer') === 'decline') book.decline(rivalId(), newest.id, input.text('message'));
      else book.accept(rivalId(), newest.id);
    },
  );

  dev.action(
    'rival-writes',
    'Second user: write in the trading chat, the game chat or the newest trade’s chat',
    { text: 'Still there?', room: ['trading', 'game', 'trade'] },
    (input) => {
      const rival = users.get(rivalId());
      const [newest] = tradeBook(world).of(rival.id, 'open');
      const isPrivate = input.text('room') === 'trade';
      if (isPrivate && !newest) refuse('The second user has no open trade.');
      const isGame = input.text('room') === 'game';
      const publicRoom = isGame ? 'messages/1/pvp' : 'messages/1/trading';
      const room = isPrivate && newest ? tradeRoom(newest.id) : publicRoom;
      chatRooms(world).write(room, rival, { text: input.text('text') });
    },
  );

  if (world.isRivalActive) startTradingBot(world);

  dev.action('rival-buys', 'Second user: buy what a user listed last', { user: 'collector' }, (input) => {
    const { id } = users.named(input.text('user'));
    const book = marketBook(world);
    // Takes the last match, so this relies on the book listing its entries in the order they were
    // added.
    const listing = book.all().findLast(({ sellerId }) => sellerId === id);
    if (!listing) return refuse('This user has nothing for sale.');
    book.buy(rivalId(), listing.marketId, listing.price);
  });
};
