/* The browser moves the first screen's logo in the one thread that would build the next root: it would jerk. */

export const prepareRoot = async (): Promise<void> => undefined;

export const preparedFor = (): undefined => undefined;

export const isPrepared = (): boolean => false;
