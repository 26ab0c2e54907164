/* Browsers animate the splash screen's logo on the main thread. Rendering the next root there would make it stutter. */

export const prepareRoot = async (): Promise<void> => undefined;

export const preparedRouteFor = (): undefined => undefined;

export const isPrepared = (): boolean => false;
