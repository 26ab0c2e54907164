/** Sets the date; the rest of the time runs on. `jest.useRealTimers()` ends it. */
export const setDate = (now: Date) =>
  jest.useFakeTimers({
    now,
    doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'queueMicrotask', 'nextTick', 'performance'],
  });
