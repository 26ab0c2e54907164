import { incomeOf, isAmount, isPrice, isTypable, priceFor, sentAmount } from './prices';

test.each([
  ['10', '9.00', '11.11'],
  ['11.11', '10.00', '12.34'],
  ['12.5', '11.25', '13.89'],
  ['12,5', '11.25', '13.89'],
  // Half a cent goes up.
  ['12.35', '11.12', '13.72'],
  ['0.01', '0.01', '0.01'],
  ['0', '', ''],
  ['', '', ''],
  ['.', '', ''],
])('of the price "%s" the seller gets "%s", and asks "%s" for as much', (typed, income, price) => {
  expect([incomeOf(typed), priceFor(typed)]).toEqual([income, price]);
});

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
  expect(sentAmount(typed)).toBe(sent);
  expect(isPrice(typed)).toBe(sent !== '');
});

test('what can still become an amount is told from what is none, though that may be typed', () => {
  expect(['', '1', '1.', ',5', '1.25'].every(isAmount)).toBe(true);
  expect(['1,255', '1.2.3', '12 USD'].some(isAmount)).toBe(false);
  expect(['1,255', '1.2.3', '12 USD'].map(isTypable)).toEqual([true, true, false]);
});
