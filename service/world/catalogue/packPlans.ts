import type { PackTemplate } from '@service/records';
import { DAY, HOUR } from '../time';
import { SEASONS } from './seasons';

/** The app doesn't sell packs at this price or above. */
export const NOT_FOR_SALE = 9_999_999;

/** Describes a pack template. `createPackTemplates` fills in the missing fields. */
export interface PackPlan
  extends Partial<Omit<PackTemplate, 'id' | 'properties' | 'treatmentsChance' | 'images' | 'videos'>> {
  name: string;
  description: string;
  cost: number;
  seasons: string[];
  /** By default, all tiers that packs can contain. */
  tiers?: string[];
  /** Name of the video that plays when the pack is opened. By default, the app plays its own animation. */
  opening?: string;
}

const GOOD_TIERS = [
  ...['Uncommon', 'Roles', 'Tier 1 Superior', 'Mastery Roles', 'Tier 2 Epic', 'Legendary Roles'],
  'Tier 3 Legendary',
];
const BEST_TIERS = [
  'Tier 2 Epic',
  'Legendary Roles',
  'Tier 3 Legendary',
  'Limited Editions',
  'The Headliners',
];

/** Returns the packs in the order of the store. `date` returns the time `offset` milliseconds from now. */
export function packPlans(date: (offset: number) => string): PackPlan[] {
  const between = (start: number, end: number) => ({
    purchaseStart: date(start * DAY),
    purchaseEnd: date(end * DAY),
  });
  const noSale = { purchaseStart: undefined, purchaseEnd: undefined };
  const notForSale = { cost: NOT_FOR_SALE, ...noSale };

  return [
    {
      name: 'Season 2022 Pack',
      description: 'Five cards of the current season.',
      cost: 250,
      seasons: ['2022'],
      opening: 'opening-season',
    },
    {
      name: 'Season 2022 Premium Pack',
      description: 'Five cards, every one Uncommon or better.',
      cost: 120,
      costType: 'deruduvi',
      seasons: ['2022'],
      tiers: GOOD_TIERS,
      opening: 'opening-premium',
    },
    {
      name: 'Diamond Pack 2022',
      description: 'Epic, Legendary and Limited cards only.',
      cost: 9.99,
      costType: 'usd',
      seasons: ['2022'],
      tiers: BEST_TIERS,
      inventoryCount: 840,
      opening: 'opening-diamond',
    },
    {
      name: 'Harbour Open Weekend Pack',
      description: 'Harbour Open cards, this weekend only.',
      cost: 200,
      costType: 'deruduvi',
      sale: true,
      saleCost: 140,
      seasons: ['2022'],
      tiers: ['Special Editions', 'Common', 'Uncommon'],
      ...between(-1, 2),
    },
    {
      name: 'Last Call Pack',
      description: 'The last packs of a limited run.',
      cost: 400,
      seasons: ['2022'],
      inventoryCount: 27,
    },
    {
      name: 'Headliner Pack',
      description: 'The season’s headliners and epic cards. Gone in an hour.',
      cost: 300,
      costType: 'deruduvi',
      seasons: ['2022'],
      tiers: ['The Headliners', 'Tier 2 Epic'],
      inventoryCount: 0,
    },
    {
      name: 'Winter Finals Pack',
      description: 'Cards from the winter finals.',
      cost: 350,
      seasons: ['2022'],
      comingSoon: true,
      ...between(6, 20),
    },
    ...SEASONS.slice(1).map((season) => ({
      name: Number.isNaN(Number(season)) ? 'Founders Pack' : `Season ${season} Pack`,
      description: 'Five cards from the archive.',
      cost: 300,
      seasons: [season],
    })),
    {
      name: 'Autumn Finals Pack',
      description: 'Cards from the autumn finals. This sale has ended.',
      cost: 350,
      seasons: ['2022'],
      purchaseStart: date(-15 * DAY),
      purchaseEnd: date(-0.3 * HOUR),
    },
    {
      name: 'Starter Pack',
      description: 'A first hand of cards for every new collector.',
      ...noSale,
      cost: 0,
      starter: true,
      seasons: ['2022'],
      acquireType: ['reward'],
      tiers: ['Common', 'Uncommon'],
    },
    {
      name: 'Collector Box',
      description: 'Came with the boxed set.',
      ...noSale,
      cost: 25,
      costType: 'usd',
      limited: true,
      seasons: ['2022'],
      tiers: BEST_TIERS,
    },
    {
      name: 'Museum Pack',
      description: 'No longer printed.',
      ...noSale,
      cost: 500,
      legacy: true,
      seasons: ['2018'],
    },
    {
      name: 'Wheel Pack',
      description: 'Only from the prize wheel.',
      ...notForSale,
      seasons: ['2022'],
      acquireType: ['spinner'],
    },
    {
      name: 'Champion Pack',
      description: 'Earned in quests and matches.',
      ...notForSale,
      seasons: ['2022'],
      acquireType: ['reward', 'zarn'],
      tiers: GOOD_TIERS,
      packPrimary: 'reward',
    },
    {
      name: 'Workshop Pack',
      description: 'Crafted from duplicates.',
      ...notForSale,
      seasons: ['2022', '2021'],
      acquireType: ['craft'],
      packPrimary: 'crafting',
    },
    {
      name: 'Streamer Pack',
      description: 'Five cards from your favorite streamers.',
      categoryId: 2,
      cost: 250,
      seasons: ['2022', '2021'],
    },
    {
      name: 'Streamer Premium Pack',
      description: 'Five streamer cards, every one Superior or better.',
      categoryId: 2,
      cost: 4.99,
      costType: 'usd',
      seasons: ['2022'],
      tiers: GOOD_TIERS,
      ...between(-1, 2),
    },
    {
      name: 'Streamer Archive Pack',
      description: 'Streamer cards from past seasons.',
      categoryId: 2,
      cost: 90,
      costType: 'deruduvi',
      seasons: ['2020', '2019'],
    },
    {
      name: 'Mobile Pack',
      description: 'Five cards from the mobile league.',
      categoryId: 4,
      cost: 200,
      seasons: ['2022', '2021'],
    },
    {
      name: 'Mobile Premium Pack',
      description: 'Every card Uncommon or better.',
      categoryId: 4,
      cost: 100,
      costType: 'deruduvi',
      seasons: ['2022'],
      tiers: GOOD_TIERS,
    },
    {
      name: 'Tier One Pack',
      description: 'Five cards of the group.',
      categoryId: 5,
      cost: 200,
      seasons: ['2022', '2021'],
    },
  ];
}
