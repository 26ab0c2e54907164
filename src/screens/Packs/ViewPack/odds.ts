import type { TreatmentChance } from '@/data/records';

/** Sorts by chance, highest first. Equal chances are in the reverse of the service's order. */
export const sortedOdds = (odds: readonly TreatmentChance[] = []): TreatmentChance[] =>
  [...odds].reverse().sort((one, other) => other.chance - one.chance);

const SHORT_TIERS = new Map([
  ['Tier 1 Superior', 'T1'],
  ['Tier 2 Epic', 'T2'],
  ['Tier 3 Legendary', 'T3'],
]);

/** If the name and tier have more characters than this, the label also contains the tier's short form. */
const MAX_LENGTH = 50;

export const treatmentLabel = ({ name, tier }: Pick<TreatmentChance, 'name' | 'tier'>): string =>
  name.length + tier.length > MAX_LENGTH ? `${name} (${SHORT_TIERS.get(tier) ?? 'C'})` : name;
