import type { TreatmentChance } from '@/data/records';

/** The likeliest first; of equal chances the one listed last. */
export const sortedOdds = (odds: readonly TreatmentChance[] = []): TreatmentChance[] =>
  [...odds].reverse().sort((one, other) => other.chance - one.chance);

const SHORT_TIERS = new Map([
  ['Tier 1 Superior', 'T1'],
  ['Tier 2 Epic', 'T2'],
  ['Tier 3 Legendary', 'T3'],
]);

const LONGEST = 50;

/** Where name and tier don't fit side by side, the name says the tier in short as well. */
export const treatmentLabel = ({ name, tier }: Pick<TreatmentChance, 'name' | 'tier'>): string =>
  name.length + tier.length > LONGEST ? `${name} (${SHORT_TIERS.get(tier) ?? 'C'})` : name;
