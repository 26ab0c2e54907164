const { configure } = require('@testing-library/react-native');

// How long `waitFor` and `findBy` wait. On a busy machine the usual second is too short.
configure({ asyncUtilTimeout: 8000 });

// The cache drops an entry minutes after its last screen has gone. Until then such a timer would keep Jest from
// ending, and all modules of its file in memory.
const { setTimeout: start, clearTimeout: stop } = globalThis;
const longTimers = [];
globalThis.setTimeout = Object.assign((run, delay, ...values) => {
  const timer = start(run, delay, ...values);
  if (delay >= 30_000) longTimers.push(timer.unref());
  return timer;
}, start);
afterAll(() => {
  for (const timer of longTimers) stop(timer);
});
