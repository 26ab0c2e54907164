/** The order took effect. `onDone` gets the `data`. */
export interface Done<Data> {
  data: Data;
}

/** The order can't go through anymore, or isn't what the user agreed to: for example, the price has changed. */
export class Conflict {
  constructor(readonly reason: string) {}
}

/** The order has had no effect. Once it can't arrive anymore, the user can send a new one. */
export const NOT_DONE = 'not done';

/**
 * The service's data doesn't show the outcome, or can't be loaded. While that may still change, the app keeps checking,
 * and pressing the button again sends nothing new. After that, the user is asked to check.
 */
export const UNKNOWN = 'unknown';

export type Finding<Data> = Done<Data> | Conflict | typeof NOT_DONE | typeof UNKNOWN;

export function done(): Done<undefined>;
export function done<Data>(data: Data): Done<Data>;
export function done(data?: unknown): Done<unknown> {
  return { data };
}
