/*
 * Answers which badges a user has earned, computed afresh on each request rather than stored.
 * Collector and trader badges come from dividing a count by a target, and circuit badges from the
 * stages of each circuit. Both go through `entries`, which turns a number of times into that many
 * dated badges, or into one unearned badge.
 */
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
  /**
   * Must be in `TIERS`, because the icon's path uses its position there plus one.
   */
  tier: string;
  /** Counts what earns the badge, such as cards or trades. */
  count: (world: World, userId: number, season: string) => number;
  target: number;
  /** The user earns the badge again each time the count grows by `target`, up to 9 times in total. */
  repeats?: true;
}

const cardsOf = ({ items, catalogue }: World, userId: number, season: string) =>
  items.cards
    .peek(userId)
    .filter(({ cardTemplateId }) =>
      isInSeasons(catalogue.cardTemplate(cardTemplateId).properties.season, season === '' ? [] : [season]),
    ).length;
/**
 * Takes no season, so sticker badges show the same progress whichever season is requested. The
 * same holds for trades.
 */
const stickersOf = ({ items }: World, userId: number) => items.stickers.peek(userId).length;
const tradesOf = (world: World, userId: number) => tradeBook(world).of(userId, 'accepted').length;

/**
 * The position in this list becomes the `badgeId`, so new plans belong at the end: inserting one
 * earlier would change the ids, dates and icons of those after it. Ids from 100 up are used for
 * circuit stages.
 */
const PLANS: BadgePlan[] = [
  {
    name: 'First Shelf',
    description: 'Own 25 cards from this season',
    group: 'collector',
    tier: 'bronze',
    count: cardsOf,
    target: 25,
  },
  {
    name: 'Full Cabinet',
    description: 'Own 250 cards from this season',
    group: 'collector',
    tier: 'silver',
    count: cardsOf,
    target: 250,
  },
  {
    name: 'Curator',
    description: 'Own 2500 cards from this season',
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

/** Tiers of the badges in `PLANS`. The URL of their images contains the tier's position in this list. */
const TIERS = ['bronze', 'silver', 'solid_gold'];

/** Only this season's circuit badges reflect the user's real progress. Those of other seasons are random. */
const CURRENT_SEASON = '2022';

/** Each badge has one entry per time that the user earned it, or one without `id` if they haven't. */
export const badges: Domain = ({ api, world }) => {
  const { users } = world;

  api.get('users/user/:userId/badges', ({ path, query }) => {
    const user = users.get(path.id('userId'));
    const userId = user.id;
    const season = query.text('season');
    const isGame = (query.number('categoryId') ?? 1) === 1;
    // Only sets the year of the made-up `created` dates. A missing or non-numeric season gives
    // 2018.
    const year = Number(season) || 2018;
    const random = world.random(`badges ${season} ${userId}`);

    // The last digit of the id is the repeat, so ids stay distinct only with at most 10 repeats
    // and a `badgeId` below 1000. For user 3, badge 5 and the third time, the id is 30052 and the
    // date 7 June.
    const entries = (badge: Omit<Badge, 'id' | 'created'>, times: number): Badge[] =>
      Array.from({ length: Math.max(1, times) }, (_, time) => ({
        ...badge,
        id: times > 0 ? userId * 10_000 + badge.badgeId * 10 + time : undefined,
        created: new Date(Date.UTC(year, badge.badgeId % 12, 1 + 3 * time, 18)).toISOString(),
      }));

    const ofCollectors = PLANS.flatMap(({ count, target, repeats, ...badge }, index) => {
      // For a target of 5, 12 trades give 2 entries and 50 trades give 10, cut to 9. Without
      // `repeats`, 60 cards for a target of 25 still give one.
      const times = Math.floor(count(world, userId, season) / target);
      const badgeId = index + 1;
      return entries(
        {
          ...badge,
          badgeId,
          icon: `/art/badge/${TIERS.indexOf(badge.tier) + 1}-${badgeId}/icon.png`,
          properties: {},
        },
        Math.min(times, repeats ? 9 : 1),
      );
    });
    const ofCircuits = (isGame ? circuitPlans(world) : []).flatMap((plan) => {
      // Drawn once per circuit, so that its stages agree with each other.
      const timesPlayed = hasPlayedBefore(user) ? random.whole(0, 4) : 0;
      return shownCircuit(world, plan, userId).stages.flatMap(
        ({ id: stageId, name, completed, images }, index) => {
          const badge = {
            badgeId: 100 + stageId,
            name,
            description: `Complete the ${name} in ${plan.name}`,
            group: 'zarn',
            tier: `stage_${index + 1}`,
            icon: images[0]?.url ?? '',
            properties: { circuit: { name: plan.name.replaceAll(' ', '_') } },
          };
          // Earlier stages are earned at least as often as later ones: 2 times played gives 2, 1,
          // 0, -1 and so on. Zero and negative numbers both give a single unearned entry.
          return entries(badge, season === CURRENT_SEASON ? Number(completed) : timesPlayed - index);
        },
      );
    });
    return { badges: [...ofCollectors, ...ofCircuits] };
  });
};
