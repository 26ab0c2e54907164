import { Refusal } from '../../core/Refusal';
import { DEMO, RIVAL } from '../../world/seedUsers';
import { MINUTE, SECOND } from '../../world/time';
import type { World } from '../../world/World';
import { createDealer } from './dealer';

const CHECK_INTERVAL = 20 * SECOND;
const DEAL_INTERVAL = 4 * MINUTE;
/** With this many available cards or fewer, the user `rival` lists none, to have something left to trade. */
const MIN_CARDS = 300;
/** In dollars. With less, the user `rival` tops up. */
const MIN_FUNDS = 100;

/**
 * Makes the user `rival` sell, buy and make offers now and then, and all sellers answer the demo user's offers, so that
 * the market is alive while someone tries the app.
 */
export function startMarketBot(world: World) {
  const { clock, funds, items, users, random: randomFor } = world;
  const random = randomFor('rival on the market');
  const dealer = createDealer(world);
  const userId = users.named(DEMO.username).id;
  const rivalId = users.named(RIVAL.username).id;
  let nextDeal = clock.now() + DEAL_INTERVAL;
  /** Half of the listings that the demo user starts with. The user `rival` ignores them, so that some remain. */
  const kept = new Set(dealer.listingsOf(userId).filter((_, index) => index % 2 === 0));
  const wanted = () => dealer.listingsOf(userId).filter((listing) => !kept.has(listing));
  /** The demo user's seeded offers. They stay unanswered, so that there is something to see. */
  const firstOffers = new Set(dealer.offersOf(userId));

  const answerSome = () => {
    for (const offer of dealer.offersOf(userId)) {
      if (firstOffers.has(offer) || !random.chance(0.3)) continue;
      dealer.answer(offer, offer.counterPrice >= 0.8 * offer.listing.price);
    }
  };
  const listSpareCard = () => {
    const free = items.cards.peek(rivalId).filter(({ status }) => status === 'available');
    if (free.length > MIN_CARDS) dealer.list();
  };
  const deal = () => {
    if (clock.now() < nextDeal) return;
    nextDeal = clock.now() + DEAL_INTERVAL;
    if (funds.of(rivalId).usd < MIN_FUNDS) funds.change(rivalId, { usd: 250 }, 'Topped up', '250 Dollars');
    random.pick([listSpareCard, () => dealer.offer(wanted()), () => dealer.buy(wanted())])();
  };

  function checkNow() {
    clock.later('The second user looks at the market', CHECK_INTERVAL, checkNow);
    try {
      answerSome();
      deal();
    } catch (error) {
      // Ignore refusals, for example if a buyer doesn't have enough money.
      if (!(error instanceof Refusal)) throw error;
    }
  }
  clock.later('The second user looks at the market', CHECK_INTERVAL, checkNow);
}
