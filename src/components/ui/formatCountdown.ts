import { DAY, HOUR, MINUTE, SECOND } from '@/platform/time';

interface Options {
  /** "50:07:03" in place of "07:03". */
  hours?: boolean;
  /** "3 DAYS" as long as a whole day is left, then with hours. */
  days?: boolean;
  /** The present, in milliseconds. */
  from?: number;
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** The time left until `target`, a moment in milliseconds; dashes when it has passed or is no moment at all. */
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
