import { wholePercent } from './wholePercent';

test.each([
  [0.29, 29],
  [0.123, 12],
  [-0.07, -7],
  [-0.123, -13],
  [2.6, 260],
])('%s is %s %%', (fraction, percent) => {
  expect(wholePercent(fraction)).toBe(percent);
});
