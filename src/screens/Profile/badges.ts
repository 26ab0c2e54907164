import type { Badge } from '@/data/records';

/** One badge, with an entry for each time that the user has earned it. If the user hasn't, its only entry has no id. */
export type BadgeEntries = [Badge, ...Badge[]];

const NEVER = Number.POSITIVE_INFINITY;

/** Sorts earned entries first, oldest first. (The service may send them in any order.) */
const byId = (one: Badge, other: Badge) =>
  (one.id ?? NEVER) - (other.id ?? NEVER) || one.badgeId - other.badgeId;

function groupByBadge(entries: readonly Badge[]): BadgeEntries[] {
  const badges = new Map<number, BadgeEntries>();
  for (const entry of [...entries].sort(byId)) {
    const badge = badges.get(entry.badgeId);
    if (badge) badge.push(entry);
    else badges.set(entry.badgeId, [entry]);
  }
  return [...badges.values()];
}

const MAX_SHOWN = 7;

/** Returns the newest badges, by the date when the user first earned each. */
export const newestBadges = (entries: readonly Badge[]): BadgeEntries[] =>
  groupByBadge(entries.filter(({ id }) => id !== undefined))
    .sort(([one], [other]) => Date.parse(other.created) - Date.parse(one.created))
    .slice(0, MAX_SHOWN);

export const badgeGroups = (entries: readonly Badge[]): string[] =>
  [...new Set(entries.map(({ group }) => group))].sort();

export interface BadgeSection {
  title: string;
  badges: BadgeEntries[];
}

/**
 * Returns a group's badges in sections: by circuit for 'zarn' (the game), by tier otherwise. In each, earned badges
 * come first.
 */
export function badgeSections(entries: readonly Badge[], group: string): BadgeSection[] {
  const ofGroup = groupByBadge(entries.filter((entry) => entry.group === group));
  const sections = new Map<string, BadgeEntries[]>();
  for (const badge of ofGroup) {
    const [{ tier, properties }] = badge;
    const title = (group === 'zarn' ? (properties?.circuit?.name ?? '') : tier).replace('_', ' ');
    sections.set(title, [...(sections.get(title) ?? []), badge]);
  }
  const titles = [...sections.keys()];
  if (group !== 'zarn') titles.sort();
  return titles.map((title) => ({ title, badges: sections.get(title) ?? [] }));
}
