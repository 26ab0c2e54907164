import type { Collection, UserCollection } from '../records';
import { groupCollections } from './groups';

let lastId = 0;

function summary(
  { type, tier, ...fields }: Partial<Collection> & { type?: string; tier?: string },
  count = 0,
  total = 10,
): UserCollection {
  lastId += 1;
  const properties = { types: type ? [type] : [], tiers: tier ? [tier, 'Common'] : [] };
  const flags = { physical: false, zuq: false, groupTreatments: false };
  const collection = {
    id: lastId,
    name: `Collection ${lastId}`,
    ...flags,
    images: [],
    properties,
    ...fields,
  };
  return { collection, count, total, rank: 0, score: 0 };
}

const names = (summaries: UserCollection[]) => groupCollections(summaries).map(({ key }) => key);

test.each([
  ['Physical', { physical: true, type: 'event_primary' }],
  ['Teams', { type: 'team_primary', tier: 'Common' }],
  ['Loadout', { type: 'zuq_primary' }],
  ['Core', { tier: 'Tier 3 Legendary' }],
  ['Core', { type: 'something_else', tier: 'Common' }],
  ['Top Frags', { tier: 'Top Frags' }],
  [undefined, {}],
])('the group is %s for a collection with %j', (group, fields) => {
  expect(names([summary(fields)])).toEqual([group]);
});

test('the main groups come first, then the others sorted by name, and the one without a name last', () => {
  const tiers = ['Zeta', 'alpha', 'Redeemable', 'Alpha', 'Common'];
  const summaries = [summary({}), ...tiers.map((tier) => summary({ tier })), summary({ physical: true })];
  expect(names(summaries)).toEqual(['Core', 'Physical', 'Redeemable', 'Alpha', 'Zeta', 'alpha', undefined]);
});

test('a group keeps the service’s order and counts its completed collections', () => {
  const summaries = [
    summary({ tier: 'Common' }, 12, 10),
    summary({ tier: 'Uncommon' }, 0, 0),
    summary({ tier: 'Roles' }, 9, 10),
  ];
  expect(groupCollections(summaries)).toEqual([
    { key: 'Core', title: 'Core', count: 1, collections: summaries },
  ]);
});
