import { percentageOf } from './percentageOf';

test.each([
  [29, 100, 29],
  [2, 3, 66],
  [999, 1000, 99],
  [0, 0, 0],
])('%d of %d is %d percent', (count, total, percentage) => {
  expect(percentageOf(count, total)).toBe(percentage);
});
