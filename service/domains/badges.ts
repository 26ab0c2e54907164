import type { Badge } from '@/data/records';
import type { Domain } from '../Domain';
import { isInSeasons } from '../world/catalogue/seasons';
import { DAY } from '../world/time';
import type { World } from '../world/World';
import { circuitPlans, shownCircuit } from './circuits/book';
import { tradeBook } from './trades/book';

interface BadgePlan {
  name: string;
  description: string;
  group: string;
  tier: string;
  /** What is counted, and how much of it earns the badge. */
  count: (world: World, userId: number, season: string) => number;
  target: number;
}

const cardsOf = ({ items, catalogue }: World, userId: number, season: string) =>
  items.cards
    .of(userId)
    .filter(({ cardTemplateId }) =>
      isInSeasons(catalogue.cardTemplate(cardTemplateId).properties.season, season === '' ? [] : [season]),
    ).length;
const stickersOf = ({ items }: World, userId: number) => items.stickers.of(userId).length;
const tradesOf = (world: World, userId: number) => tradeBook(world).of(userId, 'accepted').length;

const PLANS: BadgePlan[] = [
  {
    name: 'First Shelf',
    description: 'Own 25 cards of the season',
    group: 'collector',
    tier: 'bronze',
    count: cardsOf,
    target: 25,
  },
  {
    name: 'Full Cabinet',
    description: 'Own 250 cards of the season',
    group: 'collector',
    tier: 'silver',
    count: cardsOf,
    target: 250,
  },
  {
    name: 'Curator',
    description: 'Own 2500 cards of the season',
    group: 'collector',
    tier: 'solid_gold',
    count: cardsOf,
    target: 2500,
  },
  {
    name: 'Sticky Fingers',
    description: 'Own 20 stickers',
    group: 'collector',
    tier: 'bronze',
    count: stickersOf,
    target: 20,
  },
  {
    name: 'Handshake',
    description: 'Complete 5 trades',
    group: 'trader',
    tier: 'bronze',
    count: tradesOf,
    target: 5,
  },
  {
    name: 'Silk Road',
    description: 'Complete 50 trades',
    group: 'trader',
    tier: 'solid_gold',
    count: tradesOf,
    target: 50,
  },
];

/** The badges on the profiles: all there are, with a number of their own where the user has earned them. */
export const badges: Domain = ({ api, world }) => {
  const { users, clock } = world;

  api.get('users/user/:userId/badges', ({ path, query }) => {
    const userId = users.get(path.id('userId')).id;
    const season = query.text('season');
    const isGame = (query.number('categoryId') ?? 1) === 1 && isInSeasons('2022', query.texts('season'));
    const idOf = (badgeId: number, isEarned: boolean) => (isEarned ? userId * 1000 + badgeId : undefined);
    const created = clock.date(-30 * DAY);

    const ofCollectors = PLANS.map(({ count, target, ...badge }, place): Badge => {
      const badgeId = place + 1;
      const id = idOf(badgeId, count(world, userId, season) >= target);
      return { id, badgeId, ...badge, icon: `/art/badge/${badgeId}/icon.png`, created };
    });
    const ofCircuits = (isGame ? circuitPlans(world) : []).flatMap((plan) =>
      shownCircuit(world, plan, userId).stages.map(
        ({ id: stageId, name, completed, images }, place): Badge => ({
          id: idOf(100 + stageId, completed),
          badgeId: 100 + stageId,
          name,
          created,
          description: `Complete the ${name} of ${plan.name}`,
          group: 'zarn',
          tier: `stage_${place + 1}`,
          icon: images[0]?.url ?? '',
          properties: { circuit: { name: plan.name.replaceAll(' ', '_') } },
        }),
      ),
    );
    return { badges: [...ofCollectors, ...ofCircuits] };
  });
};
