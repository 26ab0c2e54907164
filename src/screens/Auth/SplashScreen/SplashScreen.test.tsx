/*
 * Runs the whole app from `Root` with a fake clock and checks when the splash screen gives way to
 * the welcome or Home screen. The real session restore is replaced by a stub that only keeps the
 * store's `dispatch`, so a test plays the service itself by sending actions through `send`. A test
 * first calls `open`, which mounts the app and fills `send`, then alternates `dispatch` and
 * `advance` and reads the screen that is shown.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startApp } from '@/core/roots';
import { endSession } from '@/core/session/operations';
import { AWAIT_CONNECTION, resume } from '@/core/session/slice';
import type { OwnUser } from '@/data/records';
import type { AppAction, Dispatch } from '@/network/types';
import { APP_VERSION } from '@/platform/config';
import { acceptPress, recordTouch } from '@/platform/repeatedTaps';
import { updates } from '@/platform/updates';
import { homeSlice } from '@/screens/Home/Home/slice';
import { Root } from '@/start';
import { leaveEmpty, shownScreen } from '@/testing/openApp';

const mockHide = jest.fn(async () => undefined);
jest.mock('expo-splash-screen', () => ({
  ...jest.requireActual('expo-splash-screen'),
  // The arrow function reads `mockHide` only when it is called. Jest moves `jest.mock` above the
  // constants, so passing `mockHide` directly could read it before it is set.
  hideAsync: () => mockHide(),
}));

let send: Dispatch;
// The tests dispatch the restored session themselves.
const mockResumeApp = jest.fn((dispatch: Dispatch) => {
  // The store runs this function as a thunk, so its call count is the number of times a restore
  // was started.
  send = dispatch;
});
jest.mock('@/core/session/resumeApp', () => ({ resumeApp: () => mockResumeApp }));

/** How long the logo is shown, from its entrance to the end of its exit, in milliseconds. */
const LOGO_DURATION = 600 + 800;
const IN_AN_HOUR = new Date(Date.now() + 3_600_000).toUTCString();
const PAST = 'Fri, 01 Jan 2021 00:00:00 GMT';

const user = { verifiedEmail: true } as OwnUser;
const session = (tokenExpires = IN_AN_HOUR) =>
  resume({ jwt: 'jwt', refreshToken: 'refresh', tokenExpires, user });

const WELCOME = 'nuvra.auth.screens.welcome';
const HOME = 'nuvra.home.screens.home';
const SPLASH = 'nuvra.splashScreen';
const expectShown = (name: string) => expect(shownScreen().name).toBe(name);
const isLogoSeen = () => screen.queryByLabelText('Nuvra') !== null;

/** Advances the clock in small steps, because what one timer changes may start the next one. */
async function advance(milliseconds: number) {
  // 250 ms becomes steps of 100, 100 and 50. Each step has its own `act`, so effects run and can
  // set new timers before the next step.
  for (let left = milliseconds; left > 0; left -= 100)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 100)));
}
const dispatch = (action: AppAction) => act(async () => send(action));

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations. The tests count restores, so calls
  // from an earlier test would spoil them.
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Starts the app. The screens behind the logo stay empty. */
async function open() {
  const root = render(<Root />);
  expect(isLogoSeen()).toBe(true);
  // If the phone's own launch screen isn't hidden, it covers the app forever.
  expect(mockHide).toHaveBeenCalled();
  expect(mockResumeApp).not.toHaveBeenCalled();
  await advance(1);
  leaveEmpty(WELCOME, HOME);
  return root;
}

test('without a session, the welcome screen opens once the logo has gone', async () => {
  await open();
  await dispatch(resume({}));
  // With the millisecond from `open`, 1,301 of the logo's 1,400 ms have passed here. The next 200
  // bring it to 1,501.
  await advance(LOGO_DURATION - 100);
  expectShown(SPLASH);
  await advance(200);
  expectShown(WELCOME);
  expect(isLogoSeen()).toBe(false);

  // The logo shows again after signing in.
  await act(async () => startApp(user, { splashScreen: true }));
  expect(isLogoSeen()).toBe(true);
  await dispatch(session());
  // `open` isn't called this time, so its extra millisecond is added by hand.
  await advance(LOGO_DURATION + 1);
  expectShown(HOME);
  expect(isLogoSeen()).toBe(false);
});

test('the logo shows again when the app is reopened', async () => {
  const { unmount } = await open();
  await dispatch(resume({}));
  await advance(LOGO_DURATION);
  expectShown(WELCOME);
  unmount();
  // `open` expects that no restore has started yet, so the call from the first start must be
  // forgotten.
  mockResumeApp.mockClear();
  await open();
  await dispatch(session());
  await advance(LOGO_DURATION);
  expectShown(HOME);
});

test('if the service refuses the session, the app restarts without restarting the logo’s animation', async () => {
  await open();
  await advance(500);
  await dispatch(endSession());
  expect(mockResumeApp).toHaveBeenCalledTimes(2);
  await dispatch(resume({}));
  // 1 + 500 + 900 = 1,401 ms since the start, just enough for one run of the logo. Had the
  // animation restarted with the app, only 900 ms of it would have passed and the splash screen
  // would still show.
  await advance(LOGO_DURATION - 500);
  expectShown(WELCOME);
});

test('taps on the logo count as repeated taps', async () => {
  const tap = (timestamp: number) => ({ nativeEvent: { pageX: 60, pageY: 800, timestamp } });
  await open();
  acceptPress(tap(10_000));
  for (const at of [11_000, 12_000]) fireEvent(screen.getByLabelText('Nuvra'), 'touchStart', tap(at));
  recordTouch(tap(13_000));
  expect(acceptPress(tap(13_000))).toBe(false);
});

test('the splash screen waits for the session, and up to ten seconds for the Home tab', async () => {
  await open();
  // These five seconds don't count towards the limit, which runs from the restored session: 9,900
  // ms after it the app still waits, and at 10,100 ms it opens.
  await advance(5000);
  await dispatch(homeSlice.incrementLoading());
  await dispatch(session());
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await advance(9900);
  expectShown(SPLASH);
  await advance(200);
  expectShown(HOME);
});

test('the Home tab opens as soon as it has loaded', async () => {
  await open();
  await dispatch(homeSlice.incrementLoading());
  await dispatch(session());
  // Longer than the logo's 1,400 ms, so only the Home tab's loading count still holds the app
  // back.
  await advance(2000);
  expectShown(SPLASH);
  await dispatch(homeSlice.decrementLoading());
  await advance(1);
  expectShown(HOME);
});

test('a token that expired during the splash screen is renewed first', async () => {
  await open();
  await dispatch(session(PAST));
  await advance(LOGO_DURATION);
  expectShown(SPLASH);
  expect(mockResumeApp).toHaveBeenCalledTimes(2);
  // The logo has already gone, so the new expiry time alone lets the app open, without moving the
  // clock.
  await dispatch(session());
  expectShown(HOME);
});

test('the splash screen says that there is no connection, and continues once there is one', async () => {
  await open();
  await advance(300);
  await dispatch(AWAIT_CONNECTION());
  await advance(30_000);
  expect(screen.getByText(/No connection/)).toBeTruthy();
  expectShown(SPLASH);
  await dispatch(session());
  await advance(LOGO_DURATION);
  expectShown(HOME);
});

test('the splash screen shows the progress of an update, and waits for it', async () => {
  let report: Parameters<typeof updates.sync>[0];
  jest.spyOn(updates, 'metadata').mockResolvedValue({ label: 'v7' });
  jest.spyOn(updates, 'sync').mockImplementation((reports) => {
    report = reports;
    // Never settles, so the update stays under way and only the calls to `report` change its
    // status.
    return new Promise(() => {});
  });
  await open();
  await dispatch(resume({}));
  await advance(1);
  expect(screen.getByText(`Build ${APP_VERSION} (v7)`)).toBeTruthy();
  await act(async () => {
    report?.onStatus?.('downloading');
    report?.onProgress?.({ receivedBytes: 512, totalBytes: 2048 });
  });
  expect(screen.getByText('Downloading Update: 25%')).toBeTruthy();
  await advance(20_000);
  expectShown(SPLASH);
  await act(async () => report?.onStatus?.('unknown-error'));
  await advance(LOGO_DURATION);
  expectShown(WELCOME);
});
