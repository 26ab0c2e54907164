import { DAY, MINUTE, SECOND } from '@/platform/time';

/* How long the app waits for the outcome of an order. */

/**
 * The longest time that a request may take to reach the service. If the connection breaks after a longer wait, the
 * request has arrived, and the service may be busy with it.
 */
export const MAX_DELIVERY_TIME = 15 * SECOND;

/** How long a busy service may take to process an order that it hasn't answered. */
export const MAX_PROCESSING_TIME = 2 * MINUTE;

/** If an order seems to have this long left to take effect, the phone's clock was ahead when it was sent. */
export const MAX_TIME_LEFT = 7 * MINUTE;

/** The longest wait before the first check of a pending order. Doubles for each further check. */
export const FIRST_PAUSE = 5 * SECOND;

/** After this time without an outcome, an order is forgotten. */
export const MAX_AGE = DAY;
