/*
 * Checks that ratings and BLAST scores are read from each accepted form of statistics, and that
 * unusable input gives 0 or an empty string.
 */
import { blastScore, getRating } from './statistics';

/**
 * The rating comes second, so it has to be found by name.
 */
const list = (value: unknown) => [
  { name: 'kills', value: 9 },
  { name: 'rating2', value },
];

// A `rating2` of 1.05 gives 100 × 1.05 / 1.25 = 84. Values above 1.25 exceed 100 here.
test.each([
  [list(1.05), 84],
  [list(0), 0],
  [[{ name: 'kills', value: 9 }], 0],
  [[null, 'rating2'], 0],
  [{ rating2: 1.25 }, 100],
  [{ rating2: 1.3 }, 104],
  [JSON.stringify(list(1.05)), 84],
  ['{"rating2":1.25}', 100],
  ['{"rating2":', 0],
  ['{"rating2":"good"}', 0],
  [undefined, 0],
  [null, 0],
])('the rating of %j is %s', (stats, rating) => {
  expect(getRating(stats)).toBe(rating);
});

test.each([
  [{ score: 87 }, '87'],
  ['{"score":87}', '87'],
  ['{}', ''],
  [undefined, ''],
])('the BLAST score of %j is "%s"', (stats, score) => {
  expect(blastScore(stats)).toBe(score);
});
