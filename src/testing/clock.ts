/** Sets the date; the rest of the time runs on. `jest.useRealTimers()` ends it. */
export const setDate = (now: Date) =>
  jest.useFakeTimers({
    now,
    doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'queueMicrotask', 'nextTick', 'performance'],
  });

/** Time passes as the tests say, or while they wait, and the service in their process answers all the same. */
export function stopTheClock(): void {
  beforeEach(() =>
    jest.useFakeTimers({ doNotFake: ['performance', 'setImmediate', 'queueMicrotask', 'nextTick'] }),
  );
  afterEach(() => jest.useRealTimers());
}
