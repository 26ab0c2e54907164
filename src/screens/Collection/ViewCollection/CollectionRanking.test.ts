/*
 * Checks the figures of a collection's standing. A score of 0.04 gives 0.4, which rounds to 0 and
 * so becomes a dash.
 */
import { rankingFigures } from './CollectionRanking';

test.each([
  [
    { rank: 0, count: 0, score: 0.04 },
    { rank: '-', items: '-', score: '-' },
  ],
  [
    { rank: 3, count: 12, score: 0.25 },
    { rank: '3', items: '12', score: '3' },
  ],
  [
    { rank: 3, count: 12, score: 4.26 },
    { rank: '3', items: '12', score: '43' },
  ],
  [{}, { rank: '-', items: '-', score: '-' }],
])('%j is shown as %j', (standing, figures) => {
  expect(rankingFigures(standing)).toEqual(figures);
});
