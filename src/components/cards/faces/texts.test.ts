/*
 * Pins down the short texts on a card, above all at the limits where their form changes.
 */
import { countText, mintText, ratingText, seasonText } from './texts';

// Without a number, neither the batch nor the edition's size is shown. An unknown edition size
// counts as 0.
test.each([
  [{ mintBatch: 'A', mintNumber: 12 }, 'A12'],
  [{ mintBatch: 'A', mintNumber: 12, limitedEdition: true, minted: 500 }, '12/500'],
  [{ mintBatch: 'A', mintNumber: 7, limitedEdition: true }, '7/0'],
  [{ mintBatch: 'A' }, ''],
  [{ limitedEdition: true, minted: 500 }, ''],
])('the mint number of %j is shown as "%s"', (mint, text) => {
  expect(mintText(mint)).toBe(text);
});

test.each([
  ['Founders', 'Founders'],
  ['2018', 'Season 2018'],
  [2018, 'Season 2018'],
  ['First Edition', 'Season First Edition'],
])('the season %s is shown as "%s"', (season, text) => {
  expect(seasonText(season)).toBe(text);
});

// A single copy needs no label, and 99 is the last count shown exactly.
test.each([
  [0, ''],
  [1, ''],
  [2, 'x2'],
  [99, 'x99'],
  [100, 'x99+'],
])('%s copies are shown as "%s"', (count, text) => {
  expect(countText(count)).toBe(text);
});

// `getRating` can return more than 100, so the cap is applied to the text.
test.each([
  [0, '0'],
  [100, '100'],
  [105, '100'],
])('a rating of %s is shown as "%s"', (rating, text) => {
  expect(ratingText(rating)).toBe(text);
});
