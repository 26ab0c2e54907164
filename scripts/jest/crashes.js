/** A component that crashes fails its test, though the app's own safety net has caught it: React tells the console. */
const crashes = [];
const { error: report } = console;

// A test that expects a crash replaces this.
console.error = (...values) => {
  if (values.some((value) => String(value).startsWith('The above error occurred in'))) crashes.push(values);
  report(...values);
};

afterEach(() => expect(crashes.splice(0)).toEqual([]));
