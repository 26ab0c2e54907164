import { formatCountdown } from '@/components/ui/formatCountdown';
import type { CalendarEvent } from '@/data/records';
import { DAY } from '@/platform/time';

export type EventPhase = 'soon' | 'live' | 'over';

export function phaseOf(
  { start = '', end = '' }: Pick<CalendarEvent, 'start' | 'end'>,
  now: number,
): EventPhase {
  if (now < Date.parse(start)) return 'soon';
  return now < Date.parse(end) ? 'live' : 'over';
}

/** Formats the time until a date: "47:59:59", or "2 DAYS" if it is at least two days away. */
export function timeLeftText(date: string | undefined, now: number): string {
  const target = Date.parse(date ?? '');
  const days = Math.trunc((target - now) / DAY);
  return days < 2 ? formatCountdown(target, { hours: true, from: now }) : `${days} DAYS`;
}
