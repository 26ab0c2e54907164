import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

dayjs.extend(advancedFormat);

/**
 * Converts seconds since 1970 to a date such as "Fri, 05 Mar 2021 15:04:05 GMT". Returns undefined if there is no valid
 * time.
 */
export function secondsToUtcDate(seconds: number | string | null | undefined): string | undefined {
  const date = new Date(Number(seconds ?? Number.NaN) * 1000);
  return Number.isNaN(date.getTime()) ? undefined : date.toUTCString();
}

/**
 * Formats a date in English and in the phone's time zone. Besides the usual placeholders, `Do` is the day with its
 * ordinal: "MMMM Do YYYY, h:mma" becomes "March 5th 2021, 3:04pm".
 */
export function formatDate(date: string | number | Date, pattern: string): string {
  return dayjs(date).format(pattern);
}
