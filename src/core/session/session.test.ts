import AsyncStorage from '@react-native-async-storage/async-storage';
import { renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import { useUserInfo } from '@/data/queryHooks';
import type { LoginResponse } from '@/data/records';
import { setRoot } from '@/navigation/navigator';
import { apiRequest } from '@/network/apiRequest';
import { secondsToUtcDate } from '@/platform/dates';
import { setTransport, transport } from '@/platform/http';
import { liveSocket } from '@/platform/liveSocket';
import { storage } from '@/platform/storage';
import { HOUR } from '@/platform/time';
import { preloadHomeData } from '@/screens/Home/shared';
import { sections } from '@/screens/sections';
import { settle } from '@/testing/settle';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { i18n } from '@/translations/i18n';
import { fetchUserFunds, logout, refreshUser, saveLoginJWT } from './operations';
import { resumeApp } from './resumeApp';
import { expireToken, REFRESH_JWT, setUserFunds } from './slice';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  setRoot: jest.fn(),
}));

const mockTokenListeners = new Set<(token: { data: string }) => void>();
const mockUnregister = jest.fn(async () => undefined);
jest.mock('expo-device', () => ({ isDevice: true }));
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications'),
  addPushTokenListener: (listener: (token: { data: string }) => void) => {
    mockTokenListeners.add(listener);
    return { remove: () => mockTokenListeners.delete(listener) };
  },
  requestPermissionsAsync: async () => ({}),
  getDevicePushTokenAsync: async () => ({ data: '' }),
  unregisterForNotificationsAsync: () => mockUnregister(),
}));

const shownRoots = () =>
  jest
    .mocked(setRoot)
    .mock.calls.map(([root]) =>
      'stack' in root ? root.stack.screens[0]?.name : 'screen' in root && root.screen.name,
    );

const PAST = 'Fri, 01 Jan 2021 00:00:00 GMT';

let connection: Connection;
let store: AppStore;
const auth = () => store.getState().auth;

const unreachable: typeof fetch = async () => {
  throw new TypeError('Network request failed');
};

/** The service answers this call with that, and all others as usual. */
function answerTo(path: string, data: unknown) {
  const connected = transport.fetch;
  setTransport(async (input, init) => {
    const answer = await connected(input, init);
    return String(input).includes(path) ? Response.json({ success: true, data }) : answer;
  });
}

async function signIn() {
  store.dispatch(
    apiRequest<LoginResponse>({
      method: 'POST',
      url: 'auth/login',
      body: JSON.stringify({ email: 'demo@nuvra.test', password: 'collector', device: 'ios' }),
      onSuccess: (answer) =>
        saveLoginJWT({ ...answer, tokenExpires: secondsToUtcDate(answer.expires) ?? '' }),
    }),
  );
  await waitFor(() => expect(auth().jwt).toBeTruthy());
}

beforeEach(async () => {
  jest.clearAllMocks();
  fromScreens.preloadHomeData = preloadHomeData;
  ({ connection, store } = await startSignedOut());
});

test('a stored session comes back at the next start, with what the first screens need', async () => {
  await signIn();
  store = buildScreenRegistry(sections);
  const homeLoading = () => store.getState().screens.home.Home.loading;
  const seen: number[] = [];
  store.subscribe(() => seen.push(homeLoading()));
  store.dispatch(resumeApp());

  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().user?.email).toBe('demo@nuvra.test');
  await waitFor(() => expect(homeLoading()).toBe(0));
  expect(Math.max(...seen)).toBe(2);
  await waitFor(() => expect(auth().funds?.deruduvi).toBeGreaterThan(0));
  expect(store.getState().app.settings.seasons).toContain(store.getState().app.season);
});

test.each([
  ['good', 'Fri, 01 Jan 2100 00:00:00 GMT'],
  ['over', PAST],
])(
  'a start whose token is %s renews it first, and asks for everything once, of the stored category alone',
  async (_, expires) => {
    await signIn();
    await storage.setItem('new:jwt:expires', expires);
    await storage.setItem('category', '2');
    store = buildScreenRegistry(sections);
    connection.calls.length = 0;
    store.dispatch(resumeApp());
    await waitFor(() => expect(store.getState().screens.funds.Home.funds.length).toBeGreaterThan(0));
    await waitFor(() => expect(store.getState().app.loading).toBe(0));
    expect(connection.calls[0]).toBe('POST auth/refresh-jwt?');
    expect(connection.calls).toEqual([...new Set(connection.calls)]);
    expect(connection.calls).toContain('GET settings/ios?categoryId=2');
    expect(connection.calls.filter((call) => call.includes('categoryId=1'))).toEqual([]);
  },
);

test('without a stored session the start ends signed out, in the stored category, and no messages come', async () => {
  await storage.setItem('category', '2');
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().jwt).toBeUndefined();
  expect(mockUnregister).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(store.getState().app.category).toBe(2));
});

test('a start without a connection keeps the session and goes on when there is one', async () => {
  await signIn();
  await storage.setItem('new:jwt:expires', PAST);
  const connected = transport.fetch;
  setTransport(unreachable);
  store = buildScreenRegistry(sections);
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().awaitsConnection).toBe(true));
  expect(auth().resumed).toBe(false);

  setTransport(connected);
  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().user?.email).toBe('demo@nuvra.test');
  expect(Date.parse(auth().tokenExpires ?? '')).toBeGreaterThan(Date.now());
});

test('a refused renewal at the start signs out and starts again', async () => {
  await signIn();
  await storage.setItem('new:jwt:expires', PAST);
  await storage.setItem('new:jwt:refresh', 'unknown');
  store = buildScreenRegistry(sections);
  store.dispatch(resumeApp());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.splashScreen']));
  expect(auth().jwt).toBeUndefined();
  expect(await storage.getItem('new:user')).toBeNull();
});

test('a request renews a token whose time has passed before it goes out', async () => {
  await signIn();
  const old = auth().jwt;
  store.dispatch(expireToken());
  await new Promise((resolve) => setTimeout(resolve, 1100));
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(auth().funds).toBeTruthy());
  expect(connection.requests.at(-2)?.url).toContain('auth/refresh-jwt');
  expect(connection.requests.at(-1)?.headers.get('X-User-JWT')).toBe(auth().jwt);
  expect(auth().jwt).not.toBe(old);
});

test('one read brings the changed user into the session and to the screens', async () => {
  await signIn();
  const { result, unmount } = renderHook(() => useUserInfo().data);
  await waitFor(() => expect(result.current?.twoFactorEnabled).toBeDefined());
  const twoFactorEnabled = !result.current?.twoFactorEnabled;
  Object.assign(connection.world.users.named('collector'), { twoFactorEnabled });
  connection.calls.length = 0;
  store.dispatch(refreshUser());
  await waitFor(() => expect(result.current?.twoFactorEnabled).toBe(twoFactorEnabled));
  expect(auth().user?.twoFactorEnabled).toBe(twoFactorEnabled);
  expect(connection.calls).toEqual(['GET user/info?']);
  unmount();
});

test.each([null, {}])('an answer of %j about the user leaves them signed in', async (data) => {
  await signIn();
  answerTo('user/info', data);
  store.dispatch(refreshUser());
  await waitFor(() => expect(connection.calls).toContain('GET user/info?'));
  await settle(() => undefined);
  expect(auth().user?.email).toBe('demo@nuvra.test');
  expect(await storage.getItem('new:user')).toContain('demo@nuvra.test');
});

test.each([
  ['balance', fetchUserFunds, (silvercoins: number) => ({ silvercoins }), () => auth().funds?.silvercoins],
  ['user', refreshUser, (id: number) => ({ id }), () => auth().user?.id],
])('a %s that was asked for earlier and comes later changes nothing', async (_, read, dataOf, shown) => {
  await signIn();
  const answers: ((value: number) => void)[] = [];
  setTransport(
    () =>
      new Promise((resolve) =>
        answers.push((value) => resolve(Response.json({ success: true, data: dataOf(value) }))),
      ),
  );
  store.dispatch(read());
  store.dispatch(read());
  await waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.(100);
  await waitFor(() => expect(shown()).toBe(100));
  answers[0]?.(500);
  await settle(() => undefined);
  expect(shown()).toBe(100);
});

test('signing out forgets everything of the account before the welcome screen opens', async () => {
  await signIn();
  await i18n.changeLanguage('sa-AR');
  store.dispatch(resumeApp());
  await waitFor(() => expect(store.getState().screens.home.Home.spinDetails.id).toBeTruthy());
  jest.mocked(setRoot).mockImplementationOnce(() => {
    expect(auth().user).toBeUndefined();
    expect(store.getState().screens.home.Home.spinDetails).toEqual({});
    expect(queryClient.getQueryCache().getAll()).toEqual([]);
    // Whoever signs in next reads the phone's language, and gets no messages for the last user.
    expect(i18n.language).toBe('en-US');
    expect(mockUnregister).toHaveBeenCalledTimes(1);
  });
  store.dispatch(logout());
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  expect(await storage.getItem('new:jwt:refresh')).toBeNull();
});

test('the service gets each push token that the phone reports, and after a sign-out no more', async () => {
  await signIn();
  await storage.setItem('notificationPermission', 'true');
  store.dispatch(resumeApp());
  await waitFor(() => expect(mockTokenListeners.size).toBe(1));
  for (const listener of mockTokenListeners) listener({ data: 'new' });
  const known = () => connection.world.users.named('collector').pushTokens;
  await waitFor(() => expect(known()).toEqual([{ type: 'ios', token: 'new' }]));
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  expect(mockTokenListeners.size).toBe(0);
});

test('after a sign-out no live event reaches the phone', async () => {
  await signIn();
  const { id } = connection.world.users.named('collector');
  const heard: string[] = [];
  liveSocket.onEvent(({ type }) => heard.push(type));
  const tell = () => connection.world.live.sendAny(id, { type: 'alert', payload: [] });
  liveSocket.connect(auth().jwt ?? '');
  await waitFor(() => {
    tell();
    expect(heard).toContain('alert');
  });
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  heard.length = 0;
  tell();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(heard).toEqual([]);
});

test('an answer that belongs to an ended session changes nothing', async () => {
  await signIn();
  let release: () => void = () => {};
  const connected = transport.fetch;
  setTransport(async (input, init) => {
    const answer = await connected(input, init);
    await new Promise<void>((resolve) => {
      release = resolve;
    });
    return answer;
  });
  store.dispatch(fetchUserFunds());
  store.dispatch(logout());
  await waitFor(() => expect(auth().user).toBeUndefined());
  release();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(auth().funds).toBeUndefined();
});

test('a renewal that is answered while somebody signs out leaves no token behind', async () => {
  await signIn();
  const connected = transport.fetch;
  let answer = () => {};
  setTransport(async (input, init) => {
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return connected(input, init);
  });
  jest.spyOn(AsyncStorage, 'multiRemove').mockImplementationOnce(async () => {
    answer();
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }));
  store.dispatch(fetchUserFunds());
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  expect(await storage.getItem('new:jwt:token')).toBeNull();
});

test.each([
  ['before a request', async () => void store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }))],
  ['after one', () => connection.dev('expire-sessions', { user: 'collector' })],
])('a service that is down when the token is due for renewal %s signs nobody out', async (_, expire) => {
  await signIn();
  await expire();
  await connection.dev('fault', { path: 'auth/refresh-jwt', status: 503, times: 1 });
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  expect(auth().user).toBeTruthy();
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(auth().funds).toBeTruthy());
});

test.each([{}, { jwt: '' }])('a renewal that brings only %j is none, and signs nobody out', async (data) => {
  await signIn();
  store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }));
  const connected = transport.fetch;
  answerTo('auth/refresh-jwt', data);
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  setTransport(connected);
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(auth().funds).toBeTruthy());
  expect(auth().user).toBeTruthy();
});

test('the alert of a refused renewal signs out, but only the session that it is about', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const pressOk = () => alert.mock.lastCall?.[2]?.[0]?.onPress?.();
  await connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Your session has ended.' });
  for (const endsMeanwhile of [false, true]) {
    await signIn();
    store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }));
    alert.mockClear();
    store.dispatch(fetchUserFunds());
    await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
    jest.mocked(setRoot).mockClear();
    if (endsMeanwhile) store.dispatch(logout());
    await waitFor(() => expect(shownRoots()).toHaveLength(endsMeanwhile ? 1 : 0));
    pressOk();
    await waitFor(() => expect(shownRoots()).toHaveLength(1));
  }
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(shownRoots()).toHaveLength(1);
});

test('on a phone that can store nothing a sign-in leads into the app all the same', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const setItem = jest.mocked(AsyncStorage.setItem);
  const write = setItem.getMockImplementation();
  setItem.mockRejectedValue(new Error('No space left'));
  await signIn();
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().user?.email).toBe('demo@nuvra.test');
  setItem.mockImplementation(write);
  log.mockRestore();
});

test('what is left of an ended session doesn’t keep a start without a connection waiting', async () => {
  await storage.setItem('new:jwt:expires', PAST);
  setTransport(unreachable);
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
});

test('on a phone whose clock is a day ahead only the service tells when a token is over', async () => {
  ({ connection, store } = await startSignedOut({ now: () => Date.now() - 25 * HOUR }));
  const renewals = () => connection.calls.filter((call) => call.includes('refresh-jwt')).length;
  await signIn();
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().funds).toBeTruthy());
  // The cached road gets a token of its own.
  await waitFor(() => expect(renewals()).toBe(1));

  await connection.dev('expire-sessions', { user: 'collector' });
  for (const deruduvi of [-1, -2]) {
    store.dispatch(setUserFunds({ usd: 0, deruduvi, silvercoins: 0, craftingcoins: 0 }));
    store.dispatch(fetchUserFunds());
    await waitFor(() => expect(auth().funds?.deruduvi).toBeGreaterThan(0));
  }
  expect(renewals()).toBe(2);
});
