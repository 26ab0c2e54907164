import type { SpinnerUserState, SpinRecord } from '@service/records';
import { refuse } from '../../core/Refusal';
import { tierOf } from '../../world/catalogue/tiers';
import { domainState } from '../../world/parts';
import { DEMO } from '../../world/seedUsers';
import { HOUR } from '../../world/time';
import type { World } from '../../world/World';
import { PRIZES, wheels } from './wheels';

/** Time until the next free spin, in milliseconds. Short, so that you don't have to wait long when you try the app. */
export const FREE_SPIN_PAUSE = 50_000;

interface UserSpins {
  /** Newest first. */
  history: SpinRecord[];
  lastSpin: number;
  nextFree: number;
  bought: number;
  granted: number;
  /** Name of the next prize, if it was chosen on the development page. */
  next?: string;
}

function seedHistory({ clock, users }: World, userId: number): SpinRecord[] {
  if (userId !== users.byEmail(DEMO.email)?.id) return [];
  return [
    { name: '25 nuvcoins', image: 'nuvcoins', hours: 5, isPurchased: true },
    { name: 'Uncommon card', image: 'uncommon-card', hours: 26, isPurchased: false },
    { name: '10 boosts', image: 'boosts', hours: 50, isPurchased: false },
    // An old spin, from before the history had images.
    { name: 'Common card', hours: 900, isPurchased: false },
  ].map(({ name, image, hours, isPurchased }) => ({
    name,
    isPurchased,
    created: clock.date(-hours * HOUR),
    images: image === undefined ? undefined : { webBackground: `/art/prize/${image}.png` },
  }));
}

export const spins = domainState((world) => {
  const { clock, funds, items, catalogue } = world;
  const known = new Map<string, UserSpins>();
  const random = world.random('prize wheel');

  function of(userId: number, categoryId: number): UserSpins {
    const key = `${userId} ${categoryId}`;
    const history = categoryId === 1 ? seedHistory(world, userId) : [];
    const fresh = {
      history,
      lastSpin: clock.now() - 24 * HOUR,
      nextFree: clock.now(),
      bought: 0,
      granted: 0,
    };
    const user = known.get(key) ?? fresh;
    known.set(key, user);
    return user;
  }
  const isFree = ({ nextFree }: UserSpins) => nextFree <= clock.now();

  function pickPrize(next: string | undefined) {
    const chosen = PRIZES.findIndex(({ name }) => name === next);
    if (chosen >= 0) return chosen;
    let left = random.fraction() * PRIZES.reduce((sum, { weight }) => sum + weight, 0);
    return PRIZES.findIndex(({ weight }) => {
      left -= weight;
      return left < 0;
    });
  }

  function mintCards(
    userId: number,
    categoryId: number,
    { amount, tiers }: { amount: number; tiers: string[] },
  ) {
    const ofCategory = catalogue.cardTemplates.filter((template) => template.categoryId === categoryId);
    const wanted = ofCategory.filter(({ treatment }) => tiers.includes(treatment.tier));
    // Some categories don't have the prize's tiers. There, the user gets cards of the most common tier.
    const most = Math.max(...ofCategory.map(({ treatment }) => tierOf(treatment.tier).weight));
    const common = ofCategory.filter(({ treatment }) => tierOf(treatment.tier).weight === most);
    return random
      .some(wanted.length > 0 ? wanted : common, amount)
      .map((template) => items.mintCard(template.id, userId));
  }

  return {
    of,

    stateOf(userId: number, categoryId: number): SpinnerUserState {
      const user = of(userId, categoryId);
      return {
        lastSpin: new Date(user.lastSpin).toISOString(),
        nextSpin: new Date(user.nextFree).toISOString(),
        totalLeft: user.bought + user.granted + (isFree(user) ? 1 : 0),
      };
    },

    buy(userId: number, categoryId: number, amount: number) {
      const { cost, costType } = wheels(world)(categoryId);
      const coin = costType === 'deruduvi' ? 'deruduvi' : 'silvercoins';
      funds.change(userId, { [coin]: -cost * amount }, 'Bought spin', 'Prize wheel');
      of(userId, categoryId).bought += amount;
    },

    /** Uses up a spin, pays out its prize and returns it. */
    turn(userId: number, categoryId: number) {
      const user = of(userId, categoryId);
      const isPurchased = user.bought > 0;
      if (isPurchased) user.bought -= 1;
      else if (isFree(user)) user.nextFree = clock.now() + FREE_SPIN_PAUSE;
      else if (user.granted > 0) user.granted -= 1;
      else refuse('You have no spins left.');

      const index = pickPrize(user.next);
      const prize = PRIZES[index];
      const item = wheels(world)(categoryId).items[index];
      if (!prize || !item) return refuse('The wheel has no prizes.');
      user.next = undefined;
      // The app tells spins apart by their time, so two in the same millisecond must differ.
      user.lastSpin = Math.max(clock.now(), user.lastSpin + 1);

      const { coins = 0, craftingcoins = 0 } = prize;
      if (coins + craftingcoins > 0)
        funds.change(userId, { deruduvi: coins, craftingcoins }, 'Prize wheel', prize.name);
      const pack = prize.pack && catalogue.packTemplates.find(({ name }) => name.includes(prize.pack ?? ''));
      if (pack) items.addPack(pack.id, userId);
      const cards = prize.cards && mintCards(userId, categoryId, prize.cards);

      user.history.unshift({
        name: prize.name,
        isPurchased,
        created: new Date(user.lastSpin).toISOString(),
        images: { webBackground: item.images[0]?.url ?? '' },
      });
      return { id: item.id, cards: cards?.map(({ id, cardTemplateId }) => ({ id, cardTemplateId })) };
    },
  };
});
