/** A component that crashes fails its test, though the app's own safety net has caught it: React tells the console. */
const crashes = [];
const { error: report } = console;

console.error = (...values) => {
  if (values.some((value) => String(value).startsWith('The above error occurred in'))) crashes.push(values);
  report(...values);
};

// Where there is no net the test's own call throws, or React tells the process of what comes later.
process.on('uncaughtException', (error) => crashes.push(error));

// A test that expects a crash replaces `console.error`, for itself alone.
let outside;
beforeEach(() => {
  outside = console.error;
});
afterEach(() => {
  console.error = outside;
  expect(crashes.splice(0)).toEqual([]);
});
