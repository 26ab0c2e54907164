import { handleBackButton } from './backButton.web';
import type { BackNavigation } from './backNavigation';

/** A browser's history: `go` works later, and a new entry cuts off those after it. */
function openBrowser() {
  let entries: unknown[] = [null];
  let at = 0;
  const listeners = new Set<() => void>();
  const go = (by: number) => {
    setTimeout(() => {
      const next = at + by;
      if (by === 0 || next < 0 || next >= entries.length) return;
      at = next;
      for (const listener of listeners) listener();
    });
  };
  const pushState = (state: unknown) => {
    at += 1;
    entries = [...entries.slice(0, at), state];
  };
  Object.assign(window, {
    document: { documentElement: { style: {} } },
    history: {
      go,
      pushState,
      get state() {
        return entries[at];
      },
    },
    addEventListener: (_: string, listener: () => void) => listeners.add(listener),
    removeEventListener: (_: string, listener: () => void) => listeners.delete(listener),
  });
  return {
    press: (by: number) => {
      go(by);
      jest.runAllTimers();
    },
    place: () => at,
  };
}

function openApp(refuses = false) {
  let steps = 0;
  let stepsChanged = () => {};
  const show = (next: number) => {
    steps = next;
    stepsChanged();
    jest.runAllTimers();
  };
  const backNavigation: BackNavigation = {
    goBack: () => {
      if (!refuses) show(steps - 1);
      return true;
    },
    countSteps: () => steps,
    listenToSteps: (listener) => {
      stepsChanged = listener;
      return () => {};
    },
  };
  const stop = handleBackButton(backNavigation);
  jest.runAllTimers();
  return { show, stop, steps: () => steps };
}

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test("the browser's button goes back screen by screen, and then leaves the page", () => {
  const browser = openBrowser();
  const app = openApp();
  app.show(1);
  app.show(2);
  browser.press(-1);
  expect([app.steps(), browser.place()]).toEqual([1, 1]);

  // Three screens closed by code leave no dead entries to press through.
  app.show(4);
  app.show(1);
  expect(browser.place()).toBe(1);
  browser.press(-1);
  expect([app.steps(), browser.place()]).toEqual([0, 0]);
});

test('"forward" has nothing to show again and stays', () => {
  const browser = openBrowser();
  const app = openApp();
  app.show(1);
  browser.press(-1);
  browser.press(1);
  expect([app.steps(), browser.place()]).toEqual([0, 0]);
});

test('a screen that refuses "back" keeps the page, however often it is pressed', () => {
  const browser = openBrowser();
  const app = openApp(true);
  app.show(1);
  browser.press(-1);
  browser.press(-1);
  expect([app.steps(), browser.place()]).toEqual([1, 1]);
});

test('after a reload the entries of the old run are given back', () => {
  const browser = openBrowser();
  const old = openApp();
  old.show(3);
  old.stop();
  openApp();
  expect(browser.place()).toBe(0);
});
