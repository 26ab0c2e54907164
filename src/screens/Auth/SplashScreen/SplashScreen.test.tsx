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
  hideAsync: () => mockHide(),
}));

let send: Dispatch;
// The tests themselves say what becomes of the session.
const mockResumeApp = jest.fn((dispatch: Dispatch) => {
  send = dispatch;
});
jest.mock('@/core/session/resumeApp', () => ({ resumeApp: () => mockResumeApp }));

/** The logo comes in, then leaves. */
const LOGO = 600 + 800;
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

/** In steps: what a timer changes may start the next one. */
async function pass(milliseconds: number) {
  for (let left = milliseconds; left > 0; left -= 100)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(left, 100)));
}
const dispatch = (action: AppAction) => act(async () => send(action));

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Starts the app, with little behind the logo. */
async function open() {
  const root = render(<Root />);
  expect(isLogoSeen()).toBe(true);
  // The phone's own launch screen would cover the app for good.
  expect(mockHide).toHaveBeenCalled();
  expect(mockResumeApp).not.toHaveBeenCalled();
  await pass(1);
  leaveEmpty(WELCOME, HOME);
  return root;
}

test('without a session it leads to the welcome screen, once the logo has gone', async () => {
  await open();
  await dispatch(resume({}));
  await pass(LOGO - 100);
  expectShown(SPLASH);
  await pass(200);
  expectShown(WELCOME);
  expect(isLogoSeen()).toBe(false);

  // And again after a sign-in.
  await act(async () => startApp(user, { splashScreen: true }));
  expect(isLogoSeen()).toBe(true);
  await dispatch(session());
  await pass(LOGO + 1);
  expectShown(HOME);
  expect(isLogoSeen()).toBe(false);
});

test('begins with the logo again when the phone opens the app anew', async () => {
  const { unmount } = await open();
  await dispatch(resume({}));
  await pass(LOGO);
  expectShown(WELCOME);
  unmount();
  mockResumeApp.mockClear();
  await open();
  await dispatch(session());
  await pass(LOGO);
  expectShown(HOME);
});

test('a session that the service refuses ends beneath the same logo', async () => {
  await open();
  await pass(500);
  await dispatch(endSession());
  expect(mockResumeApp).toHaveBeenCalledTimes(2);
  await dispatch(resume({}));
  await pass(LOGO - 500);
  expectShown(WELCOME);
});

test('taps on the logo belong to the burst that led there', async () => {
  const tap = (timestamp: number) => ({ nativeEvent: { pageX: 60, pageY: 800, timestamp } });
  await open();
  acceptPress(tap(10_000));
  for (const at of [11_000, 12_000]) fireEvent(screen.getByLabelText('Nuvra'), 'touchStart', tap(at));
  recordTouch(tap(13_000));
  expect(acceptPress(tap(13_000))).toBe(false);
});

test('waits for the session and the Home tab, but not for ever', async () => {
  await open();
  await pass(5000);
  await dispatch(homeSlice.incrementLoading());
  await dispatch(session());
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await pass(9900);
  expectShown(SPLASH);
  await pass(200);
  expectShown(HOME);
});

test('leaves as soon as the Home tab is loaded', async () => {
  await open();
  await dispatch(homeSlice.incrementLoading());
  await dispatch(session());
  await pass(2000);
  expectShown(SPLASH);
  await dispatch(homeSlice.decrementLoading());
  await pass(1);
  expectShown(HOME);
});

test('a token that ran out while it waited is renewed first', async () => {
  await open();
  await dispatch(session(PAST));
  await pass(LOGO);
  expectShown(SPLASH);
  expect(mockResumeApp).toHaveBeenCalledTimes(2);
  await dispatch(session());
  expectShown(HOME);
});

test('says that there is no connection, and goes on when there is', async () => {
  await open();
  await pass(300);
  await dispatch(AWAIT_CONNECTION());
  await pass(30_000);
  expect(screen.getByText(/No connection/)).toBeTruthy();
  expectShown(SPLASH);
  await dispatch(session());
  await pass(LOGO);
  expectShown(HOME);
});

test('tells how far an update has come, and holds the start until it is there', async () => {
  let report: Parameters<typeof updates.sync>[0];
  jest.spyOn(updates, 'metadata').mockResolvedValue({ label: 'v7' });
  jest.spyOn(updates, 'sync').mockImplementation((reports) => {
    report = reports;
    return new Promise(() => {});
  });
  await open();
  await dispatch(resume({}));
  await pass(1);
  expect(screen.getByText(`Build ${APP_VERSION} (v7)`)).toBeTruthy();
  await act(async () => {
    report?.onStatus?.('downloading');
    report?.onProgress?.({ receivedBytes: 512, totalBytes: 2048 });
  });
  expect(screen.getByText('Downloading Update: 25%')).toBeTruthy();
  await pass(20_000);
  expectShown(SPLASH);
  await act(async () => report?.onStatus?.('unknown-error'));
  await pass(LOGO);
  expectShown(WELCOME);
});
