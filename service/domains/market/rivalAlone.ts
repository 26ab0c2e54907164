import { Refusal } from '../../core/Refusal';
import { DEMO } from '../../world/seedUsers';
import { MINUTE, SECOND } from '../../world/time';
import type { World } from '../../world/World';
import { createDealer } from './dealer';

const LOOKS_EVERY = 20 * SECOND;
const DEALS_EVERY = 4 * MINUTE;

/** Whoever tries the app isn't alone on its market: somebody lists, buys, offers and answers now and then. */
export function letRivalDeal(world: World) {
  const { clock, users, random: randomFor } = world;
  const random = randomFor('rival on the market');
  const dealer = createDealer(world);
  const userId = users.named(DEMO.username).id;
  let nextDeal = clock.now() + DEALS_EVERY;

  const answerSome = () => {
    for (const offer of dealer.offersOf(userId)) {
      if (random.chance(0.3)) dealer.answer(offer, offer.counterPrice >= 0.8 * offer.listing.price);
    }
  };
  const deal = () => {
    if (clock.now() < nextDeal) return;
    nextDeal = clock.now() + DEALS_EVERY;
    random.pick([dealer.list, () => dealer.offer(userId), () => dealer.buy(userId)])();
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
