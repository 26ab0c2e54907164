/*
 * Checks how events are grouped into sections and days, and how a month is cut into weeks. The
 * dates are built in local time, as calendarDays and weeksOf read them, so the results don't
 * depend on the time zone.
 */
import type { CalendarEvent } from '@/data/records';
import { calendarDays, weeksOf } from './calendarDays';

const event = (title: string, start: Date, end: Date) =>
  ({ title, start: start.toISOString(), end: end.toISOString() }) as CalendarEvent;
const may = (day: number) => new Date(2022, 4, day, 12);

test('events are sorted into past, active and upcoming days', () => {
  const events = [
    event('over', may(2), may(4)),
    event('on since April', new Date(2022, 3, 30), may(12)),
    event('ahead', may(20), may(25)),
    event('on too', may(9), may(12)),
    event('next month', new Date(2022, 5, 1), new Date(2022, 5, 2)),
  ];
  // With noon on 10 May as the current time, the two active events share the 12th because both end
  // then. The event of 1 June is ahead but starts in another month, so it is left out.
  const days = calendarDays(events, may(1), may(10).getTime());
  const shown = Object.values(days).map((section) =>
    section.map(({ date, entries }) => `${date.getDate()}: ${entries.map(({ title }) => title).join()}`),
  );
  expect(shown).toEqual([['4: over'], ['12: on since April,on too'], ['20: ahead']]);
});

// The numbers are the days borrowed from the month before, the days of the month and the weeks.
// October 2022 begins on a Saturday: 6 + 31 = 37 cells, which need 6 weeks.
test.each([
  ['begins on a Sunday', new Date(2022, 4, 31), 0, 31, 5],
  ['begins on a Saturday', new Date(2022, 9, 1), 6, 31, 6],
  ['is February of a leap year', new Date(2024, 1, 10), 4, 29, 5],
])('the calendar has the right weeks for a month that %s', (_, month, blanks, days, weeks) => {
  const cells = weeksOf(month).flat();
  const inMonth = cells.filter((day) => day.getMonth() === month.getMonth());
  expect([cells.length - inMonth.length, inMonth.length, weeksOf(month).length]).toEqual([
    blanks,
    days,
    weeks,
  ]);
});
