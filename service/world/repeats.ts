import { WEEK } from './time';

/** Sales and calendar events repeat after this time, so that the store and the calendar never run empty. */
export const REPEAT_INTERVAL = 4 * WEEK;

export const repeatsSince = (start: number, now: number, length = REPEAT_INTERVAL) =>
  Math.max(0, Math.floor((now - start) / length));
