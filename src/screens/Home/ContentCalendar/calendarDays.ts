import type { CalendarEvent, CalendarEventType } from '@/data/records';
import type { CalendarEntry } from '@/routes/home';

export interface CalendarDay {
  /** Midnight in the phone's time zone. */
  date: Date;
  entries: CalendarEntry[];
}

export type Section = 'past' | 'active' | 'upcoming';

const dayOf = (date: string | number | Date): Date => {
  const day = new Date(date);
  return new Date(day.getFullYear(), day.getMonth(), day.getDate());
};

export const isSameDay = (one: Date, other: Date): boolean => dayOf(one).getTime() === dayOf(other).getTime();

const isInMonth = (date: string | undefined, month: Date): boolean => {
  const day = new Date(date ?? '');
  return day.getMonth() === month.getMonth() && day.getFullYear() === month.getFullYear();
};

function byDay(events: CalendarEvent[], moment: 'start' | 'end', eventType: CalendarEntry['eventType']) {
  const days = new Map<number, CalendarDay>();
  for (const event of events) {
    const date = dayOf(event[moment] ?? '');
    const day = days.get(date.getTime()) ?? { date, entries: [] };
    day.entries.push({ ...event, eventType });
    days.set(date.getTime(), day);
  }
  return [...days.values()].sort((one, other) => one.date.getTime() - other.date.getTime());
}

const timeOf = (date = '') => Date.parse(date);

/**
 * Groups events by day: past and active events by the day of their end, upcoming ones by the day of their start. Leaves
 * out events without that date, and upcoming ones that start in another month.
 */
export function calendarDays(
  events: readonly CalendarEvent[],
  month: Date,
  now: number,
): Record<Section, CalendarDay[]> {
  const isOver = ({ end }: CalendarEvent) => timeOf(end) <= now;
  const isAhead = ({ start }: CalendarEvent) => timeOf(start) > now;
  return {
    past: byDay(events.filter(isOver), 'end', 'end'),
    active: byDay(
      events.filter((event) => timeOf(event.end) > now && !isAhead(event)),
      'end',
      'start',
    ),
    upcoming: byDay(
      events.filter((event) => isAhead(event) && isInMonth(event.start, month)),
      'start',
      'start',
    ),
  };
}

/** Returns the weeks of a month, starting on Sundays. The first week may include the last days of the month before. */
export function weeksOf(month: Date): Date[][] {
  const [year, index] = [month.getFullYear(), month.getMonth()];
  const before = new Date(year, index, 1).getDay();
  const length = new Date(year, index + 1, 0).getDate();
  const days = Array.from(
    { length: before + length },
    (_, place) => new Date(year, index, place - before + 1),
  );
  return Array.from({ length: Math.ceil(days.length / 7) }, (_, week) => days.slice(week * 7, week * 7 + 7));
}

export const typesOn = (events: readonly CalendarEvent[], day: Date): Set<CalendarEventType> =>
  new Set(events.filter(({ start }) => isSameDay(new Date(start ?? ''), day)).map(({ type }) => type));
