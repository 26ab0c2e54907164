/*
 * Checks the conversion of expiry times to UTC text and the date patterns, including ordinals and
 * 12-hour times.
 */
import { formatDate, secondsToUtcDate } from './dates';

test('an expiry in seconds, as a number or a string, becomes a UTC date', () => {
  expect(secondsToUtcDate(1614956645)).toBe('Fri, 05 Mar 2021 15:04:05 GMT');
  expect(secondsToUtcDate('1614956645')).toBe('Fri, 05 Mar 2021 15:04:05 GMT');
});

// Months count from 0, so 2 is March. The dates are built in local time, as `formatDate` prints
// them.
test.each([
  [new Date(2021, 2, 3, 14, 5, 9), 'MMMM Do YYYY, h:mma', 'March 3rd 2021, 2:05pm'],
  [new Date(2021, 2, 11, 0, 5, 9), 'MMMM Do YYYY, h:mm:ss a', 'March 11th 2021, 12:05:09 am'],
  [new Date(2021, 2, 22, 9, 4, 5), 'MMM Do YYYY, H:mm:ss', 'Mar 22nd 2021, 9:04:05'],
  [new Date(2021, 2, 5), 'MMM DD YYYY', 'Mar 05 2021'],
])('%s in the format "%s" is "%s"', (date, pattern, text) => {
  expect(formatDate(date, pattern)).toBe(text);
});
