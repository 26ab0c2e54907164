import { standingOf } from './standing';

test.each([
  [
    { rank: 3, score: 1012.6, cardCount: 12_345, totalEntities: 100_000 },
    { rank: '3', score: '1013', items: '12,345', progress: '12%' },
  ],
  [
    { rank: 9, score: 0.4, cardCount: 0, totalEntities: 1000 },
    { rank: '9', score: '-', items: '-', progress: '–' },
  ],
  [
    { cardCount: 5, totalEntities: 0 },
    { rank: '-', score: '-', items: '5', progress: '–' },
  ],
])('the entry %j is shown as %j', (entry, shown) => {
  expect(standingOf(entry)).toEqual(shown);
});
