import type { CardTemplate } from '@/data/records';
import { chooseLevelCost, nextBonus } from './levels';

const template = {
  level: {
    costs: { deruduvi: { 2: 300, 5: 900 }, silvercoins: { 2: 200, 3: 400 } },
    bonuses: { 1: 0.01, 2: 0.05, 3: 0.1 },
  },
} as unknown as CardTemplate;

test.each<[level: number | undefined, funds: [number, number], cost: string | undefined]>([
  [1, [500, 100], '300 deruduvi'],
  [1, [500, 5000], '200 silvercoins'],
  [1, [100, 100], '200 silvercoins'],
  // A card without a level costs the same as one of level 1.
  [undefined, [500, 5000], '200 silvercoins'],
  [2, [0, 0], '400 silvercoins'],
  [4, [0, 0], '900 deruduvi'],
  [3, [500, 5000], undefined],
])(
  'after level %s, with balances of %j, the next level costs %s',
  (level, [deruduvi, silvercoins], expected) => {
    const cost = chooseLevelCost({ level }, template, { deruduvi, silvercoins });
    expect(cost && `${cost.price} ${cost.costType}`).toBe(expected);
  },
);

test('the next bonus is that of the next level, or 0 if there is none', () => {
  expect([undefined, 1, 2, 3].map((level) => nextBonus({ level }, template))).toEqual([0.01, 0.05, 0.1, 0]);
  expect(nextBonus({ level: 1 }, { level: { costs: template.level?.costs ?? {} } })).toBe(0);
  expect(chooseLevelCost({ level: 1 }, undefined)).toBeUndefined();
});
