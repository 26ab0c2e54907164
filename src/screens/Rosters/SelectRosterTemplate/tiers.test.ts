import type { CardTemplate } from '@/data/records';
import { linesOf } from './tiers';

test('the tiers follow one another from common up, in rows of four', () => {
  const templates = ['Uncommon', 'Tier 2 Epic', 'Common', ...Array(5).fill('Tier 1 Superior'), 'Common'].map(
    (tier, id) => ({ id, treatment: { tier } }) as CardTemplate,
  );
  expect(linesOf(templates).map(({ tier, templates: line }) => [tier, line.map(({ id }) => id)])).toEqual([
    ['Common', [2, 8]],
    ['Tier 1 Superior', [3, 4, 5, 6]],
    [undefined, [7]],
    ['Tier 2 Epic', [1]],
    ['Uncommon', [0]],
  ]);
});
