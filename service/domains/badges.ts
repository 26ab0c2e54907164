import type { Badge } from '@service/records';
import type { Domain } from '../Domain';
import { isInSeasons } from '../world/catalogue/seasons';
import { hasPlayedBefore } from '../world/seedUsers';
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
  /** Earned again for each further time that the target is reached. */
  repeats?: true;
}

const cardsOf = ({ items, catalogue }: World, userId: number, season: string) =>
  items.cards
    .glance(userId)
    .filter(({ cardTemplateId }) =>
      isInSeasons(catalogue.cardTemplate(cardTemplateId).properties.season, season === '' ? [] : [season]),
    ).length;
const stickersOf = ({ items }: World, userId: number) => items.stickers.glance(userId).length;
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
    repeats: true,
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

/** Each in its own metal. */
const TIERS = ['bronze', 'silver', 'solid_gold'];

/** The season that is being played; what was won in earlier ones is chance, but stays the same. */
const PRESENT = '2022';

/** The badges on the profiles: all there are, with an entry for each time that the user has earned them. */
export const badges: Domain = ({ api, world }) => {
  const { users } = world;

  api.get('users/user/:userId/badges', ({ path, query }) => {
    const user = users.get(path.id('userId'));
    const userId = user.id;
    const season = query.text('season');
    const isGame = (query.number('categoryId') ?? 1) === 1;
    const year = Number(season) || 2018;
    const random = world.random(`badges ${season} ${userId}`);

    const entries = (badge: Omit<Badge, 'id' | 'created'>, times: number): Badge[] =>
      Array.from({ length: Math.max(1, times) }, (_, time) => ({
        ...badge,
        properties: badge.properties ?? {},
        id: times > 0 ? userId * 10_000 + badge.badgeId * 10 + time : undefined,
        created: new Date(Date.UTC(year, badge.badgeId % 12, 1 + 3 * time, 18)).toISOString(),
      }));

    const ofCollectors = PLANS.flatMap(({ count, target, repeats, ...badge }, place) => {
      const times = Math.floor(count(world, userId, season) / target);
      const badgeId = place + 1;
      return entries(
        { ...badge, badgeId, icon: `/art/badge/${TIERS.indexOf(badge.tier) + 1}-${badgeId}/icon.png` },
        Math.min(times, repeats ? 9 : 1),
      );
    });
    const ofCircuits = (isGame ? circuitPlans(world) : []).flatMap((plan) => {
      const timesPlayed = hasPlayedBefore(user) ? random.whole(0, 4) : 0;
      return shownCircuit(world, plan, userId).stages.flatMap(
        ({ id: stageId, name, completed, images }, place) => {
          const badge = {
            badgeId: 100 + stageId,
            name,
            description: `Complete the ${name} of ${plan.name}`,
            group: 'zarn',
            tier: `stage_${place + 1}`,
            icon: images[0]?.url ?? '',
            properties: { circuit: { name: plan.name.replaceAll(' ', '_') } },
          };
          return entries(badge, season === PRESENT ? Number(completed) : timesPlayed - place);
        },
      );
    });
    return { badges: [...ofCollectors, ...ofCircuits] };
  });
};
