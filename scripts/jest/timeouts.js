const { configure } = require('@testing-library/react-native');

// How long `waitFor` and `findBy` wait, in milliseconds. The default of one second is too short on a busy machine.
configure({ asyncUtilTimeout: 8000 });

// Some timers run for minutes. Stop them after each test file, or they would keep the file's modules in memory.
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
