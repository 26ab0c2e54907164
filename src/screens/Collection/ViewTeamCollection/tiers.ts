import { percentageOf } from '@/data/format/percentageOf';
import type { OwnedIds } from '@/data/queryHooks';
import type { CardTemplate } from '@/data/records';
import { sortByKeys } from '../sortByKeys';

export interface Progress {
  count: number;
  total: number;
  percentage: number;
}

interface TierSection extends Progress {
  title: string;
  templates: CardTemplate[];
}

/** How many of the cards the user has. */
export function progressOf(templates: readonly CardTemplate[], owned: OwnedIds): Progress {
  const count = templates.filter(({ id }) => owned[id]).length;
  return { count, total: templates.length, percentage: percentageOf(count, templates.length) };
}

/** "Common" comes first, then "Tier 1 …" to "Tier 3 …", then the others by name. */
const placeOf = (tier: string) => tier.toLowerCase().replace('common', '0').replace('tier ', '');

/** A player's cards by tier. */
export function tierSections(templates: readonly CardTemplate[], owned: OwnedIds): TierSection[] {
  const tiers = [...new Set(templates.map(({ treatment }) => treatment.tier))];
  const sections = tiers.map((title): TierSection => {
    const own = templates.filter(({ treatment }) => treatment.tier === title);
    return { title, templates: own, ...progressOf(own, owned) };
  });
  return sortByKeys(sections, ({ title }) => [placeOf(title)]);
}
