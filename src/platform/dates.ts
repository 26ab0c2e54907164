import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

dayjs.extend(advancedFormat);

/** "Fri, 05 Mar 2021 15:04:05 GMT", from the seconds since 1970 in which the service tells an expiry; nothing for no date. */
export function secondsToUtcDate(seconds: number | string | null | undefined): string | undefined {
  const date = new Date(Number(seconds ?? Number.NaN) * 1000);
  return Number.isNaN(date.getTime()) ? undefined : date.toUTCString();
}

/**
 * English, in the phone's time zone. Besides the usual letters, `Do` is the day with its ordinal:
 * "MMMM Do YYYY, h:mma" gives "March 5th 2021, 3:04pm".
 */
export function formatDate(date: string | number | Date, pattern: string): string {
  return dayjs(date).format(pattern);
}
