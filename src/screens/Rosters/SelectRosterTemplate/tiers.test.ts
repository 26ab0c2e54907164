/*
 * Checks how groupByTier orders tiers and splits them into rows.
 */
import type { CardTemplate } from '@/data/records';
import { groupByTier } from './tiers';

test('templates are in rows of four, sorted by tier from common up', () => {
  // Ids are positions in this list, so the five Superior templates are 3 to 7, and the last one
  // needs a second row, without a heading.
  const templates = ['Uncommon', 'Tier 2 Epic', 'Common', ...Array(5).fill('Tier 1 Superior'), 'Common'].map(
    (tier, id) => ({ id, treatment: { tier } }) as CardTemplate,
  );
  expect(groupByTier(templates).map(({ tier, templates: line }) => [tier, line.map(({ id }) => id)])).toEqual(
    [
      ['Common', [2, 8]],
      ['Tier 1 Superior', [3, 4, 5, 6]],
      [undefined, [7]],
      ['Tier 2 Epic', [1]],
      ['Uncommon', [0]],
    ],
  );
});
