import { WEEK } from './time';

/** Sales, and the calendar events that announce them, repeat after this time, so that the store never runs empty. */
export const ROUND = 4 * WEEK;

/** How many times something that first happened at `start` has repeated by now. */
export const roundsSince = (start: number, now: number, length = ROUND) =>
  Math.max(0, Math.floor((now - start) / length));
