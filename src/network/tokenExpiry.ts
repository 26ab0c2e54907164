/** A token whose end isn't known is good until the service refuses it. */
export const isPast = (date: string | undefined) => date !== undefined && Date.parse(date) < Date.now();

/**
 * The end of a token that has just come. One that seems to be over already tells that the phone's clock is wrong:
 * then only the service can say when it is.
 */
export const expiryOnArrival = (date: string | undefined) => (isPast(date) ? undefined : date);
