/*
 * Runs the session code against a test service, from sign-in through restore and renewal to
 * sign-out. `startSignedOut` supplies `connection` and `store` before the tests; assigning a new
 * `store` imitates a restart of the app, because what sign-in wrote to the phone's storage
 * remains. Requests pass through `transport.fetch`, which tests wrap or replace to delay, change
 * or fail responses, while `connection.calls` lists what the service received. Thunks are
 * dispatched without awaiting them, so the tests wait for a visible result before they check the
 * rest.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { RIVAL } from '@service/world/seedUsers';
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

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outside variables if
 * the names start with `mock`, so keep that prefix.
 */
const mockTokenListeners = new Set<(token: { data: string }) => void>();
const mockUnregister = jest.fn(async () => undefined);
jest.mock('expo-device', () => ({ isDevice: true }));
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications'),
  addPushTokenListener: (listener: (token: { data: string }) => void) => {
    mockTokenListeners.add(listener);
    // Removing the listener takes it out of the set, so the set's size tells whether the app still
    // listens for push tokens.
    return { remove: () => mockTokenListeners.delete(listener) };
  },
  requestPermissionsAsync: async () => ({}),
  getDevicePushTokenAsync: async () => ({ data: '' }),
  // The arrow function delays the access to `mockUnregister`. The factory can run while the
  // imports load, before that constant is initialized, so naming it directly here could throw.
  unregisterForNotificationsAsync: () => mockUnregister(),
}));

/**
 * Lists the screen names of the roots passed to `setRoot` since its calls were last cleared, in
 * order. For a stack, that is its first screen. A root opened twice appears twice, so comparing
 * the whole list also detects a repeated restart.
 */
const shownRoots = () =>
  jest
    .mocked(setRoot)
    .mock.calls.map(([root]) =>
      'stack' in root ? root.stack.screens[0]?.name : 'screen' in root && root.screen.name,
    );

const PAST = 'Fri, 01 Jan 2021 00:00:00 GMT';

let connection: Connection;
let store: AppStore;
/**
 * Reads the variable `store` at the time of the call, so after a test has replaced the store, this
 * returns the state of the new one.
 */
const auth = () => store.getState().auth;

/**
 * Rejects with a `TypeError`, as `fetch` does when there is no network. The app gets no response
 * at all, which differs from a refusal by the service.
 */
const unreachable: typeof fetch = async () => {
  throw new TypeError('Network request failed');
};

/** Replaces the service's response to this path. */
function respondTo(path: string, data: unknown) {
  // Wraps whatever transport is set now. The request still reaches the service and is listed in
  // `connection.calls`; just the answer is exchanged. To undo this, a test must have kept the
  // earlier `transport.fetch`.
  const connected = transport.fetch;
  setTransport(async (input, init) => {
    const response = await connected(input, init);
    return String(input).includes(path) ? Response.json({ success: true, data }) : response;
  });
}

async function signIn() {
  store.dispatch(
    apiRequest<LoginResponse>({
      method: 'POST',
      url: 'auth/login',
      body: JSON.stringify({ email: 'demo@nuvra.test', password: 'collector', device: 'ios' }),
      // The service sends the expiry as seconds, but the session stores it as a UTC date string,
      // the form that `PAST` has too.
      onSuccess: (session) =>
        saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }),
    }),
  );
  await waitFor(() => expect(auth().jwt).toBeTruthy());
}

beforeEach(async () => {
  // Forgets recorded calls, such as those that `shownRoots` reads, but keeps mock implementations.
  // A test that changes one permanently has to put it back.
  jest.clearAllMocks();
  // `resumeApp` calls the home screen's loader through this object, so it must be filled in before
  // a startup runs.
  fromScreens.preloadHomeData = preloadHomeData;
  ({ connection, store } = await startSignedOut());
});

test('the next start restores the session, and loads what the first screens show', async () => {
  await signIn();
  store = buildScreenRegistry(sections);
  const homeLoading = () => store.getState().screens.home.Home.loading;
  const seen: number[] = [];
  // Records the counter on each store change, starting before the dispatch. Polling with `waitFor`
  // could miss the short peak of 2, which shows that two loads ran at the same time.
  store.subscribe(() => seen.push(homeLoading()));
  store.dispatch(resumeApp());

  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().user?.email).toBe('demo@nuvra.test');
  await waitFor(() => expect(homeLoading()).toBe(0));
  expect(Math.max(...seen)).toBe(2);
  await waitFor(() => expect(auth().funds?.deruduvi).toBeGreaterThan(0));
  expect(store.getState().app.settings.seasons).toContain(store.getState().app.season);
});

// Both rows must begin with a renewal, but by different paths: a valid token is restored and then
// `prefetchQuery` requests one for the queries, while an expired one is renewed before `resume` is
// dispatched.
test.each([
  ['still valid', 'Fri, 01 Jan 2100 00:00:00 GMT'],
  ['expired', PAST],
])(
  'if the stored token is %s, startup renews it first, then requests everything once, for the stored category only',
  async (_, expires) => {
    await signIn();
    await storage.setItem('new:jwt:expires', expires);
    await storage.setItem('category', '2');
    store = buildScreenRegistry(sections);
    // Drops the calls made by the sign-in, so that index 0 below is the first request of the
    // startup.
    connection.calls.length = 0;
    store.dispatch(resumeApp());
    await waitFor(() => expect(store.getState().screens.funds.Home.funds.length).toBeGreaterThan(0));
    await waitFor(() => expect(store.getState().app.loading).toBe(0));
    expect(connection.calls[0]).toBe('POST auth/refresh-jwt?');
    // A `Set` drops duplicates, so the lists are equal only if no call was repeated. For the
    // expired token, this relies on `renewSession` also giving the new token to the queries.
    expect(connection.calls).toEqual([...new Set(connection.calls)]);
    expect(connection.calls).toContain('GET settings/ios?categoryId=2');
    expect(connection.calls.filter((call) => call.includes('categoryId=1'))).toEqual([]);
  },
);

test('without a stored session, the app starts signed out, in the stored category, and gets no push notifications', async () => {
  await storage.setItem('category', '2');
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().jwt).toBeUndefined();
  expect(mockUnregister).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(store.getState().app.category).toBe(2));
});

/**
 * Starts the app again with an empty store and the same storage. It waits for `resumed`, so tests
 * in which startup stalls or signs out build the store themselves.
 */
async function restart() {
  store = buildScreenRegistry(sections);
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
}

// Each row replaces one half of what the sign-in stored, either the tokens or the user, so the
// halves belong to different accounts. The refresh token must then be deleted, not just left
// unused.
test.each([
  ['the keychain still holds the last user’s tokens', () => connection.signIn(RIVAL)],
  ['the other storage still holds the last user', () => storage.setItem('new:user', '{"id":1}')],
])('if %s, the app starts signed out instead of mixing two accounts', async (_, keepOld) => {
  await signIn();
  await keepOld();
  await restart();
  expect(auth()).toMatchObject({ user: undefined, jwt: undefined });
  expect(await storage.getItem('new:jwt:refresh')).toBeNull();
});

test('if the phone fails to read a token, the next start restores the session', async () => {
  await signIn();
  // Keep the real function before spying on it: a mock that called `storage.getItem` would call
  // itself without end.
  const { getItem } = storage;
  const read = jest
    .spyOn(storage, 'getItem')
    .mockImplementation(async (name) => (name === 'new:jwt:refresh' ? null : getItem(name)));
  await restart();
  // An unreadable token looks like a missing one, so this start is signed out. It must not delete
  // the stored session, or the second restart would have nothing to restore.
  expect(auth().user).toBeUndefined();
  read.mockRestore();
  await restart();
  expect(auth().user?.email).toBe('demo@nuvra.test');
});

test('a user who signed in with an older version of the app stays signed in, but not with another user’s tokens', async () => {
  const { user, refreshToken } = await connection.signIn();
  await storage.setItem('new:user', JSON.stringify(user));
  await restart();
  expect(auth()).toMatchObject({ user, refreshToken });

  // The restart above made `resumeApp` store the mark for the first user and refresh token. With
  // the rival's tokens, the stored user no longer matches it.
  await connection.signIn(RIVAL);
  await restart();
  expect(auth().user).toBeUndefined();
});

test('without a connection, startup keeps the session and continues when the connection is back', async () => {
  await signIn();
  await storage.setItem('new:jwt:expires', PAST);
  const connected = transport.fetch;
  setTransport(unreachable);
  store = buildScreenRegistry(sections);
  store.dispatch(resumeApp());
  // The first failed attempt sets this flag. `resumed` stays false because `resumeApp` renews an
  // expired token before it dispatches `resume`.
  await waitFor(() => expect(auth().awaitsConnection).toBe(true));
  expect(auth().resumed).toBe(false);

  setTransport(connected);
  // `resumeApp` pauses for 3000 ms between attempts, so the restored connection may not be noticed
  // until the pause is over.
  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().user?.email).toBe('demo@nuvra.test');
  expect(Date.parse(auth().tokenExpires ?? '')).toBeGreaterThan(Date.now());
});

test('if the service refuses to renew the token at startup, the app signs out and restarts', async () => {
  await signIn();
  await storage.setItem('new:jwt:expires', PAST);
  // An `error` in the response counts as a refusal, which ends the session. The status 503 used
  // further down doesn't, and neither does a lost connection.
  await connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Your session has ended.' });
  store = buildScreenRegistry(sections);
  store.dispatch(resumeApp());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.splashScreen']));
  expect(auth().jwt).toBeUndefined();
  expect(await storage.getItem('new:user')).toBeNull();
});

test('an expired token is renewed before the next request is sent', async () => {
  await signIn();
  const old = auth().jwt;
  store.dispatch(expireToken());
  await new Promise((resolve) => setTimeout(resolve, 1100));
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(auth().funds).toBeTruthy());
  // The last two requests must be the renewal and then the balance, and the balance request must
  // already carry the renewed token.
  expect(connection.requests.at(-2)?.url).toContain('auth/refresh-jwt');
  expect(connection.requests.at(-1)?.headers.get('X-User-JWT')).toBe(auth().jwt);
  expect(auth().jwt).not.toBe(old);
});

test('a single request updates the user in the session and on all screens', async () => {
  await signIn();
  const { result, unmount } = renderHook(() => useUserInfo().data);
  await waitFor(() => expect(result.current?.twoFactorEnabled).toBeDefined());
  // Flips the value directly in the service's data, so the app can learn about it only through a
  // request.
  const twoFactorEnabled = !result.current?.twoFactorEnabled;
  Object.assign(connection.world.users.named('collector'), { twoFactorEnabled });
  connection.calls.length = 0;
  store.dispatch(refreshUser());
  await waitFor(() => expect(result.current?.twoFactorEnabled).toBe(twoFactorEnabled));
  expect(auth().user?.twoFactorEnabled).toBe(twoFactorEnabled);
  expect(connection.calls).toEqual(['GET user/info?']);
  unmount();
});

test.each([null, {}])('the user stays signed in if the response about them is %j', async (data) => {
  await signIn();
  respondTo('user/info', data);
  store.dispatch(refreshUser());
  await waitFor(() => expect(connection.calls).toContain('GET user/info?'));
  // The call is listed before the app has handled the response. Checking at once could pass before
  // a wrong update had happened.
  await settle(() => undefined);
  expect(auth().user?.email).toBe('demo@nuvra.test');
  expect(await storage.getItem('new:user')).toContain('demo@nuvra.test');
});

test.each([
  ['balance', fetchUserFunds, (silvercoins: number) => ({ silvercoins }), () => auth().funds?.silvercoins],
  ['user', refreshUser, (id: number) => ({ id }), () => auth().user?.id],
])('an old response that arrives last doesn’t overwrite the %s', async (_, read, dataOf, shown) => {
  await signIn();
  // Keeps the `resolve` function of each request, so the test decides in which order the responses
  // arrive.
  const responses: ((value: number) => void)[] = [];
  setTransport(
    () =>
      new Promise((resolve) =>
        responses.push((value) => resolve(Response.json({ success: true, data: dataOf(value) }))),
      ),
  );
  store.dispatch(read());
  store.dispatch(read());
  await waitFor(() => expect(responses).toHaveLength(2));
  // The second request is answered first, with 100, and then the first one with 500. The value
  // must stay 100, because the newer request counts and not the later arrival.
  responses[1]?.(100);
  await waitFor(() => expect(shown()).toBe(100));
  responses[0]?.(500);
  await settle(() => undefined);
  expect(shown()).toBe(100);
});

test('signing out clears everything about the user before the welcome screen opens', async () => {
  await signIn();
  await i18n.changeLanguage('sa-AR');
  store.dispatch(resumeApp());
  await waitFor(() => expect(store.getState().screens.home.Home.spinDetails.id).toBeTruthy());
  // The checks run inside `setRoot`, at the moment the welcome screen opens. Checks after the
  // sign-out would also pass if the data were cleared too late.
  jest.mocked(setRoot).mockImplementationOnce(() => {
    expect(auth().user).toBeUndefined();
    expect(store.getState().screens.home.Home.spinDetails).toEqual({});
    expect(queryClient.getQueryCache().getAll()).toEqual([]);
    // The next user gets the phone's language, and no push notifications for the last user.
    expect(i18n.language).toBe('en-US');
    expect(mockUnregister).toHaveBeenCalledTimes(1);
  });
  store.dispatch(logout());
  // A second sign-out while the first is running must not open the welcome screen again: the list
  // below has exactly one entry.
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  expect(await storage.getItem('new:jwt:refresh')).toBeNull();
});

test('the service gets every new push token until the user signs out', async () => {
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

test('after a sign-out, the app gets no live events', async () => {
  await signIn();
  const { id } = connection.world.users.named('collector');
  const received: string[] = [];
  liveSocket.onEvent(({ type }) => received.push(type));
  const sendAlert = () => connection.world.live.sendAny(id, { type: 'alert', payload: [] });
  liveSocket.connect(auth().jwt ?? '');
  // The socket connects in the background and an alert sent too early may be lost, so every
  // attempt sends another one.
  await waitFor(() => {
    sendAlert();
    expect(received).toContain('alert');
  });
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  received.length = 0;
  sendAlert();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(received).toEqual([]);
});

test('a response that arrives after a sign-out is ignored', async () => {
  await signIn();
  let release: () => void = () => {};
  const connected = transport.fetch;
  setTransport(async (input, init) => {
    const response = await connected(input, init);
    // The service has already answered, but the app doesn't get the response until `release` is
    // called, after the user is gone from the store.
    await new Promise<void>((resolve) => {
      release = resolve;
    });
    return response;
  });
  store.dispatch(fetchUserFunds());
  store.dispatch(logout());
  await waitFor(() => expect(auth().user).toBeUndefined());
  release();
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(auth().funds).toBeUndefined();
});

test('a token that is renewed during a sign-out isn’t stored', async () => {
  await signIn();
  const connected = transport.fetch;
  let respond = () => {};
  setTransport(async (input, init) => {
    await new Promise<void>((resolve) => {
      respond = resolve;
    });
    return connected(input, init);
  });
  // Makes the renewal overlap with the sign-out: when the sign-out starts to delete stored data,
  // the held request is let go, and the deletion takes another 50 ms. The new token arrives in
  // between, and `renewSession` must drop it instead of writing it to the storage.
  jest.spyOn(AsyncStorage, 'multiRemove').mockImplementationOnce(async () => {
    respond();
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }));
  store.dispatch(fetchUserFunds());
  store.dispatch(logout());
  await waitFor(() => expect(shownRoots()).toEqual(['nuvra.auth.screens.welcome']));
  expect(await storage.getItem('new:jwt:token')).toBeNull();
});

// In the first row the app itself sees that the token has expired. In the second, the token looks
// valid on the phone and the service rejects it, so the renewal follows a failed request.
test.each([
  ['before a request', async () => void store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }))],
  ['after a refused request', () => connection.dev('expire-sessions', { user: 'collector' })],
])('the user stays signed in if the service is down when the token must be renewed %s', async (_, expire) => {
  await signIn();
  await expire();
  // With `times: 1`, the fault affects one renewal. The second balance request can then renew the
  // token, which proves that the session was kept.
  await connection.dev('fault', { path: 'auth/refresh-jwt', status: 503, times: 1 });
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  expect(auth().user).toBeTruthy();
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(auth().funds).toBeTruthy());
});

test.each([{}, { jwt: '' }])('the user stays signed in if the renewal only returns %j', async (data) => {
  await signIn();
  store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: PAST }));
  const connected = transport.fetch;
  respondTo('auth/refresh-jwt', data);
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  setTransport(connected);
  store.dispatch(fetchUserFunds());
  await waitFor(() => expect(auth().funds).toBeTruthy());
  expect(auth().user).toBeTruthy();
});

test('the alert about a refused renewal signs out when it closes, unless the user has signed out already', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  // Presses the first button of the latest alert: the third argument of `Alert.alert` is the list
  // of buttons.
  const pressOk = () => alert.mock.lastCall?.[2]?.[0]?.onPress?.();
  await connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Your session has ended.' });
  // In the first round, no root opens until OK is pressed, and then one does. In the second, the
  // sign-out has already opened one, and OK must not add another.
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

test('the user can sign in even if the phone’s storage is full', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const setItem = jest.mocked(AsyncStorage.setItem);
  // Clearing mocks between tests doesn't undo the rejection set below, so the working
  // implementation is kept here and put back at the end.
  const write = setItem.getMockImplementation();
  setItem.mockRejectedValue(new Error('No space left'));
  await signIn();
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
  expect(auth().user?.email).toBe('demo@nuvra.test');
  setItem.mockImplementation(write);
  log.mockRestore();
});

// Without a token and a user, the session is incomplete, so `resumeApp` skips the renewal despite
// the expired date. Otherwise it would retry for as long as the service is unreachable.
test('startup doesn’t wait for a connection if only the expiry date of an old session is stored', async () => {
  await storage.setItem('new:jwt:expires', PAST);
  setTransport(unreachable);
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().resumed).toBe(true));
});

test('if the phone’s clock is a day ahead, the token is renewed only when the service says that it has expired', async () => {
  // The service's clock runs 25 hours behind, so from its point of view the phone is ahead. This
  // replaces the service and store from `beforeEach`.
  ({ connection, store } = await startSignedOut({ now: () => Date.now() - 25 * HOUR }));
  const renewals = () => connection.calls.filter((call) => call.includes('refresh-jwt')).length;
  await signIn();
  store.dispatch(resumeApp());
  await waitFor(() => expect(auth().funds).toBeTruthy());
  // Startup requests one more token, for the queries.
  await waitFor(() => expect(renewals()).toBe(1));

  await connection.dev('expire-sessions', { user: 'collector' });
  // A negative balance can't satisfy the check below, so each round has to wait for a new
  // response.
  for (const deruduvi of [-1, -2]) {
    store.dispatch(setUserFunds({ usd: 0, deruduvi, silvercoins: 0, craftingcoins: 0 }));
    store.dispatch(fetchUserFunds());
    await waitFor(() => expect(auth().funds?.deruduvi).toBeGreaterThan(0));
  }
  // One renewal at startup and one after the sessions expired make 2. The second round adds none,
  // because it uses the token renewed in the first, although the phone's clock is wrong.
  expect(renewals()).toBe(2);
});
