/*
 * Checks the crafting calculations that need neither a store nor a service: whether the user's
 * copies suffice, which of them autofill takes, when choosing a copy calls for a warning, and what
 * opening a craft early costs. The rule behind most of the numbers is that autofill leaves the
 * user at least one copy of a card.
 */
import type { Material } from '@/data/queryHooks';
import type { CraftingSlot } from '@/data/records';
import { checkMaterials } from './CraftingPlanInfo/checkMaterials';
import { chooseDuplicates } from './CraftPlanStart/chooseDuplicates';
import { pickWarning } from './CraftSelectItems/pickWarning';
import { getCurrentSlotSkipCost } from './skipCost';

/** A requirement for `count` items. `copies`: how many copies the user has of template 11, 12 and so on. */
const material = (count: number, ...copies: number[]) =>
  ({
    requirement: { id: 1, count },
    templates: copies.map((userCount, index) => ({ id: 11 + index, userCount })),
    owned: copies.reduce((sum, one) => sum + one, 0),
  }) as Material;

// With 2 and 2 copies, the user owns 4 items but has only 2 duplicates, so a requirement for 3
// needs singles. Plenty of copies for one requirement don't make up for too few in another.
test.each<[string, Material[]]>([
  ['complete', []],
  ['complete', [material(3, 4)]],
  ['singles', [material(3, 2, 2)]],
  ['singles', [material(3, 1, 1, 1)]],
  ['singles', [material(3, 4), material(1, 1)]],
  ['incomplete', [material(3)]],
  ['incomplete', [material(3, 1, 1), material(1, 9)]],
])('the materials for a plan count as "%s"', (check, materials) => {
  expect(checkMaterials(materials)).toBe(check);
});

// Taking 3 and 1 from 5, 3, 2 and 1 copies leaves 2, 2, 2 and 1. For 8 items, only 4 + 2 + 1 = 7
// duplicates exist, so 1 is missing.
test.each<[needed: number, owned: number[], taken: Record<number, number>, missing: number]>([
  [4, [5, 3, 2, 1], { 11: 3, 12: 1 }, 0],
  [8, [5, 3, 2, 1], { 11: 4, 12: 2, 13: 1 }, 1],
  [2, [3, 3], { 11: 1, 12: 1 }, 0],
  [1, [1, 1], {}, 1],
  [1, [], {}, 1],
])('to get %d items from %j copies, autofill takes %j', (needed, owned, taken, missing) => {
  const choice = chooseDuplicates(material(needed, ...owned));
  expect(Object.fromEntries(choice.takes.map(({ templateId, take }) => [templateId, take]))).toEqual(taken);
  expect(choice.missing).toBe(missing);
});

test('autofill doesn’t use the same copy for two requirements', () => {
  const taken = new Map<number, number>();
  // Both calls share `taken`. The first takes 3 of the 5 copies. One of the remaining 2 has to
  // stay, so the second gets 1 and lacks 2.
  const missing = [3, 3].map((needed) => chooseDuplicates(material(needed, 5), undefined, taken).missing);
  expect(missing).toEqual([0, 2]);
});

// Copies that are already selected count as gone: with 1 and 3 selected, 2 is the last one left.
test.each([
  ['the only copy', 1, [1], [], /only have one left/],
  ['the best mint', 3, [1, 2, 3], [], /best mint/],
  ['the last one that isn’t chosen yet', 2, [1, 2, 3], [1, 3], /only have one left/],
  ['one of several', 1, [1, 2, 3], [], undefined],
  ['the second to last one', 2, [1, 2, 3], [1], undefined],
])('the user is warned before choosing the best or last copy: %s', (_, itemId, items, selected, warning) => {
  const message = pickWarning(itemId, items, selected);
  if (warning) expect(message).toMatch(warning);
  else expect(message).toBeUndefined();
});

// The price is the remaining share of the full price, rounded up and kept between 0 and the full
// price. With 1 of 3600 seconds left, 0.03 becomes 1.
test.each([
  [3600, 3600, 100, 100],
  [1800, 3600, 100, 50],
  [1, 3600, 100, 1],
  // With floating-point numbers, 7 / 100 * 100 is slightly more than 7.
  [7, 100, 100, 8],
  [-5, 100, 100, 0],
  // A craft that takes no time is free, even if the phone's clock is slow.
  [0, 0, 100, 0],
  [5, 0, 100, 0],
  // The phone's clock is an hour slow.
  [7200, 3600, 100, 100],
])(
  'with %d of %d seconds left, opening a craft whose full price is %d costs %d',
  (left, duration, instantCost, price) => {
    // The time is passed in, so the result doesn't depend on when the test runs.
    const now = Date.UTC(2022, 4, 10);
    const end = new Date(now + left * 1000).toISOString();
    const slot = { end, plan: { duration, craftingcoinInstantCost: instantCost } } as CraftingSlot;
    expect(getCurrentSlotSkipCost(slot, now)).toBe(price);
  },
);
