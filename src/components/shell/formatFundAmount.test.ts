/*
 * Checks both sides of the limits: thousands are cut off, but millions are rounded to one decimal.
 */
import { formatFundAmount } from './formatFundAmount';

test.each([
  [undefined, '0'],
  [5.5, '5.5'],
  [9999.99, '9,999.99'],
  [10_000, '10K'],
  [999_999, '999K'],
  [1_000_000, '1M'],
  [1_050_000, '1.1M'],
  [12_340_000, '12.3M'],
])('%s is shown as %s', (amount, text) => {
  expect(formatFundAmount(amount)).toBe(text);
});
