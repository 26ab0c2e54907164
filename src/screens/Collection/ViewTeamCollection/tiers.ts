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

export function progressOf(templates: readonly CardTemplate[], owned: OwnedIds): Progress {
  const count = templates.filter(({ id }) => owned[id]).length;
  return { count, total: templates.length, percentage: percentageOf(count, templates.length) };
}

/** Sorts "Common" first, then "Tier 1 …" to "Tier 3 …", then the others by name. */
const sortKeyOf = (tier: string) => tier.toLowerCase().replace('common', '0').replace('tier ', '');

export function tierSections(templates: readonly CardTemplate[], owned: OwnedIds): TierSection[] {
  const tiers = [...new Set(templates.map(({ treatment }) => treatment.tier))];
  const sections = tiers.map((title): TierSection => {
    const tierCards = templates.filter(({ treatment }) => treatment.tier === title);
    return { title, templates: tierCards, ...progressOf(tierCards, owned) };
  });
  return sortByKeys(sections, ({ title }) => [sortKeyOf(title)]);
}
