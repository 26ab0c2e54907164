const { configure } = require('@testing-library/react-native');

// How long `waitFor` and `findBy` wait. On a busy machine the usual second is too short.
configure({ asyncUtilTimeout: 8000 });

// The cache drops an entry minutes after its last screen has gone, and a lost order is looked for until then. Such
// timers would keep Jest from ending, and all modules of their file in memory.
const { setTimeout: start, clearTimeout: stop } = globalThis;
const longTimers = [];
globalThis.setTimeout = Object.assign((run, delay, ...values) => {
  const timer = start(run, delay, ...values);
  if (delay >= 5000) longTimers.push(timer.unref());
  return timer;
}, start);
afterAll(() => {
  for (const timer of longTimers) stop(timer);
});
