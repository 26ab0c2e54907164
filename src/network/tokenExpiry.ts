/** Whether a token has expired. Without a date, it counts as valid until the service refuses it. */
export const isTokenExpired = (date: string | undefined) =>
  date !== undefined && Date.parse(date) < Date.now();

/**
 * Returns the expiry date of a new token. If that date seems to have passed, the phone's clock is wrong. Then this
 * returns undefined, and only the service can tell when the token expires.
 */
export const expiryOfNewToken = (date: string | undefined) => (isTokenExpired(date) ? undefined : date);
