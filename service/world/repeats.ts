import { WEEK } from './time';

/**
 * Sales and calendar events that hadn't ended when the world was created repeat after this time, so that the store and
 * the calendar never run empty.
 */
export const REPEAT_INTERVAL = 4 * WEEK;

export const repeatsSince = (start: number, now: number, length = REPEAT_INTERVAL) =>
  Math.max(0, Math.floor((now - start) / length));
