/*
 * Checks how typed prices are validated, converted and split between seller and market, using
 * tables of texts and expected results.
 */
import { amountToSend, incomeOf, isAmount, isPrice, isTypable, priceFor } from './prices';

// For 12.35, 1235 cents × 9 / 10 = 1111.5, which becomes 11.12, and 1235 × 10 / 9 ≈ 1372.2 becomes
// 13.72.
test.each([
  ['10', '9.00', '11.11'],
  ['11.11', '10.00', '12.34'],
  ['12.5', '11.25', '13.89'],
  ['12,5', '11.25', '13.89'],
  // Half a cent is rounded up.
  ['12.35', '11.12', '13.72'],
  ['0.01', '0.01', '0.01'],
  ['0', '', ''],
  ['', '', ''],
  ['.', '', ''],
])(
  'at a price of "%s", the seller gets "%s"; to get the full amount, the price must be "%s"',
  (typed, income, price) => {
    expect([incomeOf(typed), priceFor(typed)]).toEqual([income, price]);
  },
);

test.each([
  ['12', '12'],
  ['12,50', '12.50'],
  ['5.', '5'],
  ['.5', '.5'],
  [',', ''],
  ['0.005', ''],
  ['1,000', ''],
  ['$300', ''],
  ['1e3', ''],
  ['-4', ''],
])('"%s" is sent as "%s"', (typed, sent) => {
  expect(amountToSend(typed)).toBe(sent);
  // This holds for these rows, but not for "0", which is sent as "0" and yet isn't a price.
  expect(isPrice(typed)).toBe(sent !== '');
});

test('invalid amounts can be typed, but are recognized', () => {
  expect(['', '1', '1.', ',5', '1.25'].every(isAmount)).toBe(true);
  expect(['1,255', '1.2.3', '12 USD'].some(isAmount)).toBe(false);
  expect(['1,255', '1.2.3', '12 USD'].map(isTypable)).toEqual([true, true, false]);
});
