import { WEEK } from './time';

/** Sales, and the calendar events that announce them, repeat after this time, so that the store never runs empty. */
export const REPEAT_INTERVAL = 4 * WEEK;

/** How many times something that first happened at `start` has repeated by now. */
export const repeatsSince = (start: number, now: number, length = REPEAT_INTERVAL) =>
  Math.max(0, Math.floor((now - start) / length));
