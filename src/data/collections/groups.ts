import type { Collection, UserCollection } from '../records';

/** Order of the groups on the Library's home screen. Other groups follow, sorted by name. */
export const COLLECTION_GROUPS_ORDER = [
  'Core',
  'Loadout',
  'Teams',
  'Physical',
  'Events',
  'The Headliners',
  'Limited Editions',
  'Special Editions',
  'Crafting',
  'Rewards',
  'Redeemable',
];

export const COLLECTION_CORE_TIERS = [
  'Common',
  'Uncommon',
  'Roles',
  'Tier 1 Superior',
  'Mastery Roles',
  'Tier 2 Epic',
  'Legendary Roles',
  'Tier 3 Legendary',
  'Team Tier',
  'Streamers',
  'Onboarding',
];

const GROUP_OF_TYPE = new Map([
  ['event_primary', 'Events'],
  ['zuq_primary', 'Loadout'],
  ['team_primary', 'Teams'],
]);

export interface CollectionGroup {
  /** The same as `title`. Undefined for the group of collections that fit into no other group. */
  key: string | undefined;
  title: string | undefined;
  collections: UserCollection[];
  /** Number of completed collections. */
  count: number;
}

function groupKeyOf({ physical, properties }: Collection): string | undefined {
  if (physical) return 'Physical';
  const group = GROUP_OF_TYPE.get(properties?.types?.[0] ?? '');
  if (group) return group;
  const tier = properties?.tiers?.[0];
  return tier && COLLECTION_CORE_TIERS.includes(tier) ? 'Core' : tier;
}

const isCompleted = ({ count = 0, total = 0 }: UserCollection) => count > 0 && count >= total;

const placeOf = ({ key }: CollectionGroup) => {
  if (key === undefined) return Number.POSITIVE_INFINITY;
  const place = COLLECTION_GROUPS_ORDER.indexOf(key);
  return place < 0 ? COLLECTION_GROUPS_ORDER.length : place;
};

const byPlaceAndName = (one: CollectionGroup, other: CollectionGroup) => {
  const places = [placeOf(one), placeOf(other)] as const;
  if (places[0] !== places[1]) return places[0] < places[1] ? -1 : 1;
  return String(one.key) < String(other.key) ? -1 : 1;
};

/** Within a group, the collections keep the service's order. */
export function groupCollections(summaries: readonly UserCollection[]): CollectionGroup[] {
  const groups = new Map<string | undefined, CollectionGroup>();
  for (const summary of summaries) {
    if (!summary.collection) continue;
    const key = groupKeyOf(summary.collection);
    const group = groups.get(key) ?? { key, title: key, collections: [], count: 0 };
    groups.set(key, group);
    group.collections.push(summary);
    if (isCompleted(summary)) group.count += 1;
  }
  return [...groups.values()].sort(byPlaceAndName);
}
