import type { CardTemplateLevels } from '@service/records';

export interface Tier {
  rarity: string;
  /** Size of the edition: how many cards of one template can exist. 0 means unlimited. */
  edition: number;
  /** What the tier adds to a card's rating, in tenths: 3 adds 0.3. */
  rating: number;
  /** Level bonus of a card at level 5, as a fraction. Absent if such cards have no levels. */
  topBonus?: number;
  /** How likely such a card is in a pack, relative to other tiers. */
  weight: number;
  /** Strength of the light effect when the app reveals such a card, from 0 to 3. */
  light: number;
}

const COMMON: Tier = {
  rarity: 'Common',
  edition: 0,
  rating: 0,
  topBonus: 0.8,
  weight: 100,
  light: 0,
};
const SPECIAL: Tier = {
  rarity: 'Special',
  edition: 750,
  rating: 3,
  topBonus: 2.2,
  weight: 4,
  light: 3,
};
const UNLIT: Tier = { ...SPECIAL, light: 0 };

const TIERS: Record<string, Tier> = {
  Common: COMMON,
  Streamers: COMMON,
  Onboarding: { ...COMMON, weight: 0 },
  Uncommon: {
    ...COMMON,
    rarity: 'Uncommon',
    edition: 5000,
    topBonus: 1.1,
    weight: 50,
  },
  Roles: { ...COMMON, rarity: 'Uncommon', edition: 4000, topBonus: 1.1, weight: 35, light: 1 },
  'Team Tier': { ...COMMON, edition: 5000, topBonus: undefined, weight: 40 },
  'Tier 1 Superior': {
    ...COMMON,
    rarity: 'Rare',
    edition: 2500,
    rating: 1,
    topBonus: 1.5,
    weight: 22,
    light: 1,
  },
  'Mastery Roles': {
    ...COMMON,
    rarity: 'Rare',
    edition: 1500,
    rating: 2,
    topBonus: 1.9,
    weight: 12,
    light: 2,
  },
  'Tier 2 Epic': {
    ...COMMON,
    rarity: 'Epic',
    edition: 1000,
    rating: 2,
    topBonus: 2,
    weight: 8,
    light: 2,
  },
  'Legendary Roles': {
    ...COMMON,
    rarity: 'Legendary',
    edition: 500,
    rating: 3,
    topBonus: 2.4,
    weight: 4,
    light: 3,
  },
  'Tier 3 Legendary': {
    ...COMMON,
    rarity: 'Legendary',
    edition: 400,
    rating: 3,
    topBonus: 2.6,
    weight: 3,
    light: 3,
  },
  'Limited Editions': { ...SPECIAL, rarity: 'Limited', edition: 250, weight: 2 },
  'The Headliners': { ...UNLIT, edition: 300 },
  Crafting: { ...UNLIT, topBonus: undefined, weight: 0 },
  Rewards: { ...UNLIT, topBonus: undefined, weight: 0 },
  Redeemable: { ...UNLIT, edition: 200, topBonus: undefined, weight: 1 },
  'Top Frags': UNLIT,
  Spinner: { ...UNLIT, topBonus: undefined, weight: 0 },
};

export const tierOf = (name: string): Tier => TIERS[name] ?? SPECIAL;

/** `bonus` is a share of the tier's `topBonus`, and `price` a multiple of the price of level 2. */
const STEPS = [
  { level: 2, bonus: 0.03, price: 1 },
  { level: 3, bonus: 0.12, price: 3 },
  { level: 4, bonus: 0.4, price: 7 },
  { level: 5, bonus: 1, price: 15 },
];

export function levelsOf({ topBonus }: Tier): CardTemplateLevels | undefined {
  if (topBonus === undefined) return undefined;
  const firstPrice = Math.round(topBonus * 200);
  const byLevel = (value: (step: (typeof STEPS)[number]) => number) =>
    Object.fromEntries(STEPS.map((step) => [String(step.level), value(step)]));
  return {
    costs: {
      silvercoins: byLevel(({ price }) => price * firstPrice),
      deruduvi: byLevel(({ price }) => Math.ceil((price * firstPrice) / 10)),
    },
    bonuses: { '1': 0, ...byLevel(({ bonus }) => Math.round(bonus * topBonus * 100) / 100) },
  };
}
