import { handleBackButton } from './backButton.web';
import type { BackNavigation } from './backNavigation';

/** Simulates the browser's history: `go` takes effect later, and a new entry deletes all entries after it. */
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

test("the browser's back button goes back screen by screen, and then leaves the page", () => {
  const browser = openBrowser();
  const app = openApp();
  app.show(1);
  app.show(2);
  browser.press(-1);
  expect([app.steps(), browser.place()]).toEqual([1, 1]);

  // If the app closes three screens itself, the user doesn't have to press "back" three more times.
  app.show(4);
  app.show(1);
  expect(browser.place()).toBe(1);
  browser.press(-1);
  expect([app.steps(), browser.place()]).toEqual([0, 0]);
});

test('the forward button does nothing', () => {
  const browser = openBrowser();
  const app = openApp();
  app.show(1);
  browser.press(-1);
  browser.press(1);
  expect([app.steps(), browser.place()]).toEqual([0, 0]);
});

test('if a screen doesn’t allow going back, the user stays on it, however often they press "back"', () => {
  const browser = openBrowser();
  const app = openApp(true);
  app.show(1);
  browser.press(-1);
  browser.press(-1);
  expect([app.steps(), browser.place()]).toEqual([1, 1]);
});

test('after a reload, the history entries from before are removed', () => {
  const browser = openBrowser();
  const old = openApp();
  old.show(3);
  old.stop();
  openApp();
  expect(browser.place()).toBe(0);
});
