import { DEMO, RIVAL } from '../../world/seedUsers';
import { MINUTE, SECOND } from '../../world/time';
import type { Account } from '../../world/users';
import type { World } from '../../world/World';
import { chatRooms, isOpenTo } from '../chat';
import { type Deal, type Side, tradeBook } from './book';

const CHECK_INTERVAL = 5 * SECOND;
/** Wait this long before responding, as a person would. */
const RESPONSE_DELAY = 10 * SECOND;
const OFFER_INTERVAL = 5 * MINUTE;

const REPLIES = [
  'Let me check my dupes',
  'Hm, make me an offer',
  'I’d need an Epic for that',
  'Sounds fair!',
  'Sorry, just traded that one away',
];

const worthOf = ({ items }: Side) =>
  items.reduce((sum, item) => sum + ('rating' in item ? (item.rating ?? 0) : 5), 0);

/**
 * Cards that may be in trade offers by the user `rival`: only those of the first category, which the app shows by
 * default.
 */
export const freeCards = ({ items, catalogue }: World, userId: number) =>
  items.cards
    .of(userId)
    .filter(
      ({ status, cardTemplateId }) =>
        status === 'available' && catalogue.cardTemplate(cardTemplateId).categoryId === 1,
    );

/** Makes the user `rival` trade and chat by itself, so that anyone who tries the app isn't alone. */
export function startTradingBot(world: World) {
  const { clock, users, random: randomFor } = world;
  const book = tradeBook(world);
  const rooms = chatRooms(world);
  const rival = users.named(RIVAL.username);
  const random = randomFor('rival alone');
  const start = clock.now();
  let nextOffer = start + OFFER_INTERVAL;

  /**
   * Whether a trade or message is from after the service started. The user `rival` only responds to these, so that the
   * seeded trade offers stay open.
   */
  const isNew = (date: string | number) => new Date(date).getTime() >= start;
  const isDue = (date: string | number) =>
    isNew(date) && new Date(date).getTime() < clock.now() - RESPONSE_DELAY;
  const isFairToRival = ({ sides }: Deal) => {
    const [given = 0, received = 0] = [true, false].map((isOwn) =>
      sides
        .filter(({ userId }) => (userId === rival.id) === isOwn)
        .reduce((sum, side) => sum + worthOf(side), 0),
    );
    return received >= 0.8 * given;
  };

  function answerOffers() {
    const waiting = book
      .of(rival.id, 'open')
      .filter(({ offeredBy, created }) => offeredBy !== rival.id && isDue(created));
    for (const deal of waiting) {
      try {
        if (deal.transfer || isFairToRival(deal)) book.accept(rival.id, deal.id);
        else book.decline(rival.id, deal.id, 'That’s not enough for me.');
      } catch {
        book.decline(rival.id, deal.id, 'One of the cards is no longer available.');
      }
    }
  }

  function answerMessages() {
    for (const [room, messages] of rooms.all()) {
      const last = messages.at(-1);
      const isRequested = last && last.user.id !== rival.id && isDue(Number(last.createdAt));
      if (isRequested && isOpenTo(world, rival.id, room)) {
        rooms.write(room, rival, { text: random.pick(REPLIES) });
      }
    }
  }

  function offerTrade(to: Account | undefined) {
    if (!to || clock.now() < nextOffer) return;
    nextOffer = clock.now() + OFFER_INTERVAL;
    const isWaiting = book
      .of(to.id, 'open')
      .some(({ offeredBy, created }) => offeredBy === rival.id && isNew(created));
    const [own, theirs] = [rival, to].map(({ id }) => random.some(freeCards(world, id), 1));
    if (!isWaiting && own?.length && theirs?.length) book.offer(rival.id, to.id, [...own, ...theirs]);
  }

  function checkNow() {
    answerOffers();
    answerMessages();
    offerTrade(users.byEmail(DEMO.email));
    clock.later('The second user looks around', CHECK_INTERVAL, checkNow);
  }
  clock.later('The second user looks around', CHECK_INTERVAL, checkNow);
}
