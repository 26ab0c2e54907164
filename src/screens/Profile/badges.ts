import type { Badge } from '@/data/records';

/** One badge, with an entry for each time that the user has earned it; the single entry of another has no id. */
export type BadgeEntries = [Badge, ...Badge[]];

const NEVER = Number.POSITIVE_INFINITY;

/** What the user has earned first comes first, whichever way round the entries come. */
const byId = (one: Badge, other: Badge) =>
  (one.id ?? NEVER) - (other.id ?? NEVER) || one.badgeId - other.badgeId;

function groupByBadge(entries: readonly Badge[]): BadgeEntries[] {
  const badges = new Map<number, BadgeEntries>();
  for (const entry of [...entries].sort(byId)) {
    const known = badges.get(entry.badgeId);
    if (known) known.push(entry);
    else badges.set(entry.badgeId, [entry]);
  }
  return [...badges.values()];
}

const MOST_SHOWN = 7;

/** The user's newest. */
export const newestBadges = (entries: readonly Badge[]): BadgeEntries[] =>
  groupByBadge(entries.filter(({ id }) => id !== undefined))
    .sort(([one], [other]) => Date.parse(other.created) - Date.parse(one.created))
    .slice(0, MOST_SHOWN);

/** What the badges are sorted under, such as "zarn" for the game's. */
export const badgeGroups = (entries: readonly Badge[]): string[] =>
  [...new Set(entries.map(({ group }) => group))].sort();

export interface BadgeSection {
  title: string;
  badges: BadgeEntries[];
}

/** A group's badges, what the user has earned first: the game's by circuit, all others by tier. */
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
