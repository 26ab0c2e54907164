/*
 * Checks which seasons count as old and how tall their cards are.
 */
import { aTemplate } from '@/testing/exampleCards';
import { cardHeight, isOldSeason } from './seasons';

// Empty and missing seasons count as 0 and so as old, while "Founders" isn't a number and fails
// the comparison.
test.each([
  ['First Edition', true],
  ['2019', true],
  [2019, true],
  ['', true],
  [undefined, true],
  [null, true],
  ['2020', false],
  [2021, false],
  ['Founders', false],
])('season "%s" is old: %s', (season, isOld) => {
  expect(isOldSeason(season)).toBe(isOld);
});

// A missing season is treated as "2017", so 300 × 10 / 6 = 500. The number 2019 doesn't match the
// text key "2019" and gets the newest ratio, 1.4.
test.each([
  [1, '2019', 500],
  [2, 'First Edition', 500],
  [1, undefined, 500],
  [1, '2020', 450],
  [2, '2021', 450],
  [1, '2022', 420],
  [1, 2019, 420],
  [3, '2019', 420],
  [4, undefined, 420],
])('a card of category %s and season %s measures 300 × %s', (categoryId, season, height) => {
  const template = aTemplate('player', 'standard');
  const treatment = Object.assign({ ...template.treatment }, { season });
  expect(cardHeight({ ...template, categoryId, treatment }, 300)).toBeCloseTo(height);
});
