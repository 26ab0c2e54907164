/*
 * Checks the countdown's format for the different options and at the borders between formats, such
 * as the last millisecond before a full day.
 */
import { DAY, HOUR, MINUTE, SECOND } from '@/platform/time';
import { formatCountdown } from './formatCountdown';

const PASSED = ' -- : -- ';

test.each([
  [59_999, {}, '00:59'],
  [HOUR + 2 * MINUTE + 5 * SECOND, {}, '02:05'],
  [50 * HOUR + 7 * MINUTE + 3 * SECOND, { hours: true }, '50:07:03'],
  [0, { hours: true }, '00:00'],
  [DAY - 1, { days: true }, '23:59:59'],
  [DAY, { days: true }, '1 DAY'],
  [3 * DAY + HOUR, { days: true, hours: true }, '3 DAYS'],
  [-90 * SECOND, {}, PASSED],
  [-MINUTE, { hours: true }, PASSED],
  [-90 * SECOND, { days: true }, PASSED],
  [Number.NaN, { hours: true }, PASSED],
])('%d ms with %j are shown as "%s"', (left, options, text) => {
  // A fixed start makes `left` exact: 59,999 ms is rounded down to 59 seconds, and NaN stays NaN
  // in the sum.
  const from = Date.UTC(2021, 2, 5);
  expect(formatCountdown(from + left, { ...options, from })).toBe(text);
});
