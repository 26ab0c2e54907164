/** Sets the date, without stopping the timers. `jest.useRealTimers()` resets it. */
export const setDate = (now: Date) =>
  jest.useFakeTimers({
    now,
    doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'queueMicrotask', 'nextTick', 'performance'],
  });

/**
 * Fakes the timers in all tests of a file: they only run when a test advances the time, or during `waitFor`. The local
 * service responds as usual.
 */
export function stopTheClock(): void {
  beforeEach(() =>
    jest.useFakeTimers({ doNotFake: ['performance', 'setImmediate', 'queueMicrotask', 'nextTick'] }),
  );
  afterEach(() => jest.useRealTimers());
}
