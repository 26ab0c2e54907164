import { Refusal } from '../../core/Refusal';
import { DEMO, RIVAL } from '../../world/seedUsers';
import { MINUTE, SECOND } from '../../world/time';
import type { World } from '../../world/World';
import { createDealer } from './dealer';

const LOOKS_EVERY = 20 * SECOND;
const DEALS_EVERY = 4 * MINUTE;
/** Cards that the second player doesn't sell, so that there is something left to trade. */
const KEPT_CARDS = 300;
/** In dollars: with less, the second player tops up. */
const LEAST_FUNDS = 100;

/** Whoever tries the app isn't alone on its market: somebody lists, buys, offers and answers now and then. */
export function letRivalDeal(world: World) {
  const { clock, funds, items, users, random: randomFor } = world;
  const random = randomFor('rival on the market');
  const dealer = createDealer(world);
  const userId = users.named(DEMO.username).id;
  const rivalId = users.named(RIVAL.username).id;
  let nextDeal = clock.now() + DEALS_EVERY;

  const answerSome = () => {
    for (const offer of dealer.offersOf(userId)) {
      if (random.chance(0.3)) dealer.answer(offer, offer.counterPrice >= 0.8 * offer.listing.price);
    }
  };
  const listSpareCard = () => {
    const free = items.cards.glance(rivalId).filter(({ status }) => status === 'available');
    if (free.length > KEPT_CARDS) dealer.list();
  };
  const deal = () => {
    if (clock.now() < nextDeal) return;
    nextDeal = clock.now() + DEALS_EVERY;
    if (funds.of(rivalId).usd < LEAST_FUNDS) funds.change(rivalId, { usd: 250 }, 'Topped up', '250 Dollars');
    random.pick([listSpareCard, () => dealer.offer(userId), () => dealer.buy(userId)])();
  };

  function look() {
    clock.later('The second player looks at the market', LOOKS_EVERY, look);
    try {
      answerSome();
      deal();
    } catch (error) {
      // Somebody is short of funds: another time.
      if (!(error instanceof Refusal)) throw error;
    }
  }
  clock.later('The second player looks at the market', LOOKS_EVERY, look);
}
