/** Fails a test if a component crashes, even if an error boundary catches the error: React still logs it. */
const crashes = [];
const { error: log } = console;

console.error = (...values) => {
  if (values.some((value) => String(value).startsWith('The above error occurred in'))) crashes.push(values);
  log(...values);
};

// Without an error boundary, `render` throws, or React reports the error to the process.
process.on('uncaughtException', (error) => crashes.push(error));

// A test that expects a crash replaces `console.error`. Restore it for the next test.
let original;
beforeEach(() => {
  original = console.error;
});
afterEach(() => {
  console.error = original;
  expect(crashes.splice(0)).toEqual([]);
});
