import { DAY, HOUR, MINUTE, SECOND } from '@/platform/time';

interface Options {
  /** Includes the hours: "50:07:03" instead of "07:03". */
  hours?: boolean;
  /** Shows "3 DAYS" while at least one day is left, and the hours after that. */
  days?: boolean;
  /** The current time, in milliseconds since 1970. */
  from?: number;
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/**
 * Formats the time left until `target`, which is in milliseconds since 1970. Returns dashes if that time has passed or
 * is invalid.
 */
export function formatCountdown(
  target: number,
  { hours = false, days = false, from = Date.now() }: Options = {},
): string {
  const left = target - from;
  if (!(left >= 0)) return ' -- : -- ';

  const wholeDays = Math.floor(left / DAY);
  if (days && wholeDays > 0) return `${wholeDays} ${wholeDays === 1 ? 'DAY' : 'DAYS'}`;

  const minutesAndSeconds = `${twoDigits((left % HOUR) / MINUTE)}:${twoDigits((left % MINUTE) / SECOND)}`;
  return (hours || days) && left > 0 ? `${twoDigits(left / HOUR)}:${minutesAndSeconds}` : minutesAndSeconds;
}
