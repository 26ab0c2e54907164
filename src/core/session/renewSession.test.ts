/*
 * Tests when the session's token is renewed, who shares a renewal, and what happens if it is
 * refused, lost or overtaken by a sign-out. The tests run a store and the query client against a
 * test service, and judge them by the calls that it recorded. `TRIGGERS` holds the ways to start a
 * renewal, and several tables run through them. Before each test, one query is mounted and the
 * recorded calls are dropped, so a test can compare the whole list.
 */
import { RIVAL } from '@service/world/seedUsers';
import { cleanup, renderHook, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { AppStore } from '@/core/store';
import { jwtQuery } from '@/data/jwt';
import { queryClient } from '@/data/queryClient';
import { useUserFunds } from '@/data/queryHooks';
import { usePostWithJWT } from '@/data/requests';
import { patchUserInfo } from '@/data/user/fetchers';
import type { AppAction } from '@/network/types';
import { setTransport, transport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { holdNextAnswer, holdNextCall } from '@/testing/holdNextAnswer';
import { settle } from '@/testing/settle';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import {
  fetchFreshJWT,
  fetchUserFunds,
  keepTokenFresh,
  logout,
  refreshUser,
  saveLoginJWT,
} from './operations';
import { REFRESH_JWT } from './slice';

/**
 * Redux requests are recorded with a trailing `?` and queries without, so the list shows which
 * side sent a call. `QUERY` is also the beginning of `REQUEST`, so a search by prefix finds both.
 */
const RENEWAL = 'POST auth/refresh-jwt?';
const REQUEST = 'GET user/funds?';
const QUERY = 'GET user/funds';

let connection: Connection;
let store: AppStore;
/**
 * Discards the promise of a thunk. Tests wait for a visible effect instead, such as a recorded
 * call.
 */
const dispatch = (action: AppAction) => void store.dispatch(action);
/** Repeats the query on screen. */
let refetch: () => Promise<unknown>;

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);

beforeEach(async () => {
  alert.mockClear();
  ({ connection, store } = await startSignedIn());
  // While this hook is mounted, its query is active, so a refetch of all active queries shows up
  // as a `QUERY` call.
  const { result } = renderHook(() => ({ ...useUserFunds() }));
  await waitFor(() => expect(result.current.data).toBeDefined());
  refetch = result.current.refetch;
  connection.calls.length = 0;
});

afterEach(cleanup);

const renewals = () => connection.calls.filter((call) => call === RENEWAL).length;

/** The session's token in the store, on the phone and in the query cache. */
const tokens = async () => [
  store.getState().auth.jwt,
  (await storage.getItem('new:jwt:token')) ?? undefined,
  queryClient.getQueryData(jwtQuery.queryKey),
];

/** The phone knows that its token has expired. */
const expireOnPhone = () =>
  dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: 'Fri, 01 Jan 2021 00:00:00 GMT' }));

/** The app learns it from the response to its next request. */
const expireAtService = () => connection.dev('expire-sessions', { user: 'collector' });

const TRIGGERS = {
  'a new language or second factor': () => dispatch(fetchFreshJWT()),
  'a return to the foreground': () => dispatch(keepTokenFresh()),
  'expiry, known before a Redux request': () => {
    // The store has to know of the expiry before the request is made, so that the renewal goes
    // first.
    expireOnPhone();
    dispatch(fetchUserFunds());
  },
  'expiry, noticed by a Redux request': async () => {
    // Only the service knows of the expiry, so the request goes out with the old token, is
    // refused, and is repeated after the renewal.
    await expireAtService();
    dispatch(fetchUserFunds());
  },
  'expiry, noticed by a query': async () => {
    await expireAtService();
    await refetch();
  },
};
type Trigger = keyof typeof TRIGGERS;

/**
 * Compares the calls after a pause of 50 ms, so that a surplus request arriving shortly after the
 * expected ones is noticed too. `waitFor` repeats this while calls are still missing; once there
 * is one too many, the lists can't match any more.
 */
const restsAfter = (calls: string[]) =>
  waitFor(async () => {
    await settle(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(connection.calls).toEqual(calls);
  });

// The order counts. For example, `[REQUEST, RENEWAL, REQUEST, QUERY]` is a refused request, the
// renewal, the repeated request, and the refetch of the mounted query.
test.each<[trigger: Trigger, calls: string[]]>([
  ['a new language or second factor', [RENEWAL, QUERY]],
  ['expiry, known before a Redux request', [RENEWAL, REQUEST, QUERY]],
  ['expiry, noticed by a Redux request', [REQUEST, RENEWAL, REQUEST, QUERY]],
  // The query that was refused is repeated, and then everything on screen is refetched.
  ['expiry, noticed by a query', [QUERY, RENEWAL, QUERY, QUERY]],
])('after %s, store, phone and queries have the same new token', async (trigger, calls) => {
  const [old] = await tokens();
  await settle(TRIGGERS[trigger]);
  await restsAfter(calls);
  const [token, ...others] = await tokens();
  expect(token).not.toBe(old);
  expect(others).toEqual([token, token]);
});

test('a return to the foreground renews the token, but refetches nothing', async () => {
  const [old] = await tokens();
  await settle(TRIGGERS['a return to the foreground']);
  await restsAfter([RENEWAL]);
  const [token, onPhone, ofQueries] = await tokens();
  expect(token).not.toBe(old);
  // With `keepsQueries`, the store and the phone get the new token, but the query cache keeps the
  // old one.
  expect([onPhone, ofQueries]).toEqual([token, old]);
});

test('everyone who needs a new token at the same time shares one renewal', async () => {
  expireOnPhone();
  // Marks the cached token as stale without fetching another yet, so that all requests for a new
  // one fall into the next step.
  void queryClient.invalidateQueries({ ...jwtQuery, refetchType: 'none' });
  await settle(() => {
    dispatch(fetchUserFunds());
    dispatch(refreshUser());
    return refetch();
  });
  // Count only when the second Redux request has gone out too, or a renewal of its own could be
  // missed.
  await waitFor(() => expect(connection.calls).toContain('GET user/info?'));
  expect(renewals()).toBe(1);
});

test('a change during a renewal is followed by another one, whose token knows of it', async () => {
  // Keeps the first renewal open until `respond` is called. Its token may have been made before
  // the change, so `fetchFreshJWT` can't simply join it: two renewals are expected.
  const respond = holdNextAnswer('auth/refresh-jwt');
  dispatch(keepTokenFresh());
  const done = jest.fn();
  dispatch(fetchFreshJWT(done));
  await settle(respond);
  await waitFor(() => expect(done).toHaveBeenCalled());
  expect(renewals()).toBe(2);
});

test.each<[what: string, send: () => unknown]>([
  ['Redux request', () => dispatch(fetchUserFunds())],
  ['query', () => void refetch()],
])('a %s that is refused after another one has renewed the token is only repeated', async (_, send) => {
  await expireAtService();
  // The refusal that is held back concerns the old token. By the time it arrives, `refreshUser`
  // has brought a new one, so repeating the request is enough.
  const respond = holdNextAnswer('user/funds');
  send();
  await settle(() => dispatch(refreshUser()));
  await waitFor(() => expect(renewals()).toBe(1));
  await settle(respond);
  await waitFor(() =>
    expect(connection.calls.filter((call) => call.startsWith(QUERY)).length).toBeGreaterThan(1),
  );
  await settle(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(renewals()).toBe(1);
  // The repeat made up for the refusal, so the user isn't told of it.
  expect(store.getState().notifications).toEqual([]);
});

/** Changes the user's language through the queries' requests. */
function changeLocale(): Promise<unknown> {
  const { result } = renderHook(() => usePostWithJWT(patchUserInfo));
  return result.current({ locale: 'de-DE' });
}

const changes = () => connection.calls.filter((call) => call.startsWith('PATCH'));

test('a change whose response is lost is not sent again because the token has expired in the meantime', async () => {
  const send = transport.fetch;
  let lose = () => {};
  setTransport(async (input, init) => {
    if (init?.method !== 'PATCH') return send(input, init);
    // Only the first change is intercepted. A second one would reach the service as usual and be
    // counted.
    setTransport(send);
    // The service receives the change and answers it. Only the answer is kept from the app, until
    // `lose` rejects the promise.
    await send(input, init);
    return new Promise((_, reject) => {
      lose = () => reject(new Error('Lost'));
    });
  });
  const change = changeLocale();
  await waitFor(() => expect(changes()).toHaveLength(1));
  await expireAtService();
  // Renews the token while the change is still waiting, so the app finds a different token when
  // the response is lost.
  await settle(refetch);
  lose();
  await change;
  expect(renewals()).toBe(1);
  expect(changes()).toHaveLength(1);
});

test('a change that is refused after a sign-out is not made for the next user', async () => {
  await expireAtService();
  const send = holdNextCall('user/info');
  const change = changeLocale();
  await settle(() => dispatch(logout()));
  const rival = await connection.signIn(RIVAL);
  dispatch(saveLoginJWT(rival));
  await settle(refetch);
  // The change was made with the first user's token. Repeating it with the token that is now in
  // the store would switch the rival to 'de-DE'.
  send();
  await change;
  expect(changes()).toHaveLength(1);
  expect(connection.world.users.get(rival.user.id).locale).toBe('en-US');
});

test('if the service calls new tokens expired too, the renewals end', async () => {
  // Refuses the query whatever its token, up to 20 times, so an endless cycle of renewing and
  // repeating would show as more than one renewal.
  await connection.dev('fault', { path: QUERY, error: 'Expired.', errorCode: 'jwt_expired', times: 20 });
  await settle(refetch);
  await settle(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(renewals()).toBe(1);
});

const isSignedIn = () => Boolean(store.getState().auth.user);

// 'told first' means that an alert opens and the user stays signed in until its button is pressed.
test.each<[trigger: Trigger, outcome: 'still signed in' | 'told first' | 'signed out']>([
  ['a new language or second factor', 'still signed in'],
  ['a return to the foreground', 'still signed in'],
  ['expiry, known before a Redux request', 'told first'],
  ['expiry, noticed by a Redux request', 'signed out'],
  ['expiry, noticed by a query', 'signed out'],
])('if the renewal after %s is refused, the user is %s', async (trigger, outcome) => {
  await connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Please sign in again.' });
  await settle(TRIGGERS[trigger]);
  await waitFor(() => expect(renewals()).toBeGreaterThan(0));
  await settle(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(isSignedIn()).toBe(outcome !== 'signed out');
  expect(alert).toHaveBeenCalledTimes(outcome === 'told first' ? 1 : 0);
  // Presses the first button of the alert: the third argument of `Alert.alert` is the list of
  // buttons. Does nothing if no alert was shown.
  alert.mock.lastCall?.[2]?.[0]?.onPress?.();
  await waitFor(() => expect(isSignedIn()).toBe(outcome === 'still signed in'));
});

// Whatever starts the renewal, a service that is unreachable or busy hasn't said that the session
// is invalid, so the user must stay signed in.
describe.each(Object.keys(TRIGGERS) as Trigger[])('%s', (trigger) => {
  test.each([
    ['no response', { kind: 'drop' }],
    ['a service that is down', { status: 503 }],
    ['a service that is overloaded', { status: 429 }],
  ])('%s signs no one out', async (_, fault) => {
    await connection.dev('fault', { path: 'auth/refresh-jwt', ...fault });
    await settle(TRIGGERS[trigger]);
    await waitFor(() => expect(renewals()).toBeGreaterThan(0));
    await settle(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(isSignedIn()).toBe(true);
    // The next attempt at a renewal needs this token, so it must still be on the phone.
    expect(await storage.getItem('new:jwt:refresh')).toBeTruthy();
  });

  test.each([
    ['accepted', () => undefined],
    [
      'refused',
      () => connection.dev('fault', { path: 'auth/refresh-jwt', error: 'Sign in again.', times: 1 }),
    ],
  ])('a renewal that is %s after a sign-out changes nothing for the next user', async (_, prepare) => {
    const [old] = await tokens();
    await prepare();
    const respond = holdNextAnswer('auth/refresh-jwt');
    // Not awaited, because some triggers finish only after the renewal, whose answer is held until
    // `respond` is called.
    void TRIGGERS[trigger]();
    await waitFor(() => expect(renewals()).toBe(1));
    await settle(() => dispatch(logout()));
    // The sign-out has to come first, because it clears the storage and would take the rival's
    // session with it.
    await waitFor(() => expect(isSignedIn()).toBe(false));
    expect(await tokens()).toEqual([undefined, undefined, undefined]);

    const rival = await connection.signIn(RIVAL);
    dispatch(saveLoginJWT(rival));
    // Only now does the first user's renewal end, with the rival already signed in.
    await settle(respond);
    await settle(() => new Promise((resolve) => setTimeout(resolve, 50)));
    const [inStore, onPhone, ofQueries] = await tokens();
    expect([inStore, onPhone]).toEqual([rival.jwt, rival.jwt]);
    // The query cache may not have the rival's token yet, so the test only rules out the old one.
    expect(ofQueries).not.toBe(old);
    expect(store.getState().auth.user?.id).toBe(rival.user.id);
    expect(alert).not.toHaveBeenCalled();
  });
});
