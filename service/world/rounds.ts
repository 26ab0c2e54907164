import { WEEK } from './time';

/** What the world offers for a while begins again after so long: sales, and the events that announce them. */
export const ROUND = 4 * WEEK;

/** How many times something has begun again since its first start. */
export const roundsSince = (start: number, now: number, length = ROUND) =>
  Math.max(0, Math.floor((now - start) / length));
