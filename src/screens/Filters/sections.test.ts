/*
 * Checks the order of the sections and of the items inside them, for grouping by first character
 * and by tier.
 */
import { groupByFirstLetter, groupByTier } from './sections';

const named = (...names: string[]) => names.map((name) => ({ name }));

test('digits come first, then letters in the order of the list; names are sorted within a section', () => {
  // "zed" stands before "Ace" in the input, so Z comes before A: letter sections are not put in
  // alphabetical order.
  const sections = groupByFirstLetter(named('zed', '1337', 'Ace', 'alpha', '007'), ({ name }) => name);
  expect(sections).toEqual([
    { title: '0', data: named('007') },
    { title: '1', data: named('1337') },
    { title: 'Z', data: named('zed') },
    { title: 'A', data: named('Ace', 'alpha') },
  ]);
});

test('common treatments come first, then the numbered tiers, then the others', () => {
  // The input is deliberately out of order, and the expected titles are in upper case.
  const tiers = ['Special Editions', 'Legendary', 'Tier 2 Epic', 'Common', 'Tier 1 Superior'];
  const sections = groupByTier(tiers.map((tier) => ({ tier, name: tier })));
  expect(sections.map(({ title }) => title)).toEqual([
    'COMMON',
    'TIER 1 SUPERIOR',
    'TIER 2 EPIC',
    'LEGENDARY',
    'SPECIAL EDITIONS',
  ]);
});
