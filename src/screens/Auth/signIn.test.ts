/*
 * Tests signing in from the thunks down to the service: requests go through the real store to a
 * test service, and the assertions read the state, the storage and the requests that arrived. Only
 * navigation's `setRoot` and the push unregistering are mocked, so the screen that would open is
 * read from the last `setRoot` call. Before each test `startSignedOut` supplies a store and a
 * connection. Thunks finish later than `dispatch` returns, so most results are awaited with
 * `waitFor`, while loading flags can be checked at once.
 */
import { waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import type { LoginResponse } from '@/data/records';
import { setRoot } from '@/navigation/navigator';
import { setTransport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import type { Connection } from '@/testing/startService';
import { startService } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { enterApp } from './finishSignIn';
import { requestLogin } from './Login/slice';
import { sendVerifyEmail, verifyEmail } from './OnboardingConfirmEmail/slice';
import { requestBackupCodeLogin } from './TwoFactorLogin/slice';
import { appleLogin, fetchSettings, getOAuthUrl } from './Welcome/slice';

// Everything but `setRoot` stays real, so other navigation code still works.
jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  setRoot: jest.fn(),
}));

/**
 * The name must begin with `mock`: Jest moves `jest.mock` above the imports and lets its factory
 * use outer variables only with that prefix.
 */
const mockUnregister = jest.fn(async () => undefined);
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications'),
  // The arrow function looks up `mockUnregister` when it is called. Passing it directly could read
  // the constant before it has a value.
  unregisterForNotificationsAsync: () => mockUnregister(),
}));

/**
 * Gives undefined if no root was set since the mocks were cleared, or if the root isn't a single
 * screen.
 */
const lastRoot = () => {
  const root = jest.mocked(setRoot).mock.lastCall?.[0];
  return root && 'screen' in root ? root.screen.name : undefined;
};

const password = 'collector';

let connection: Connection;
let store: AppStore;
/**
 * These are functions because a dispatch replaces the state; a stored object would go on showing
 * the old one.
 */
const auth = () => store.getState().auth;
const screens = () => store.getState().screens.auth;

beforeEach(async () => {
  // Clears the recorded calls but keeps the implementations, so call counts start at zero in each
  // test.
  jest.clearAllMocks();
  ({ connection, store } = await startSignedOut());
});

test('a wrong password shows an error; the right one saves the session and opens the app', async () => {
  store.dispatch(requestLogin({ email: 'demo@nuvra.test', password: 'guess' }));
  // `loading` counts pending requests, so it is 1 here and not `true`.
  expect(screens().Login.loading).toBe(1);
  await waitFor(() => expect(screens().Login.validationMessage).toMatch(/wrong/i));
  await waitFor(() => expect(screens().Login.loading).toBe(0));
  expect(auth().jwt).toBeUndefined();
  // A failed attempt must leave the phone's push registration alone.
  expect(mockUnregister).not.toHaveBeenCalled();

  store.dispatch(requestLogin({ email: 'demo@nuvra.test', password }));
  await waitFor(() => expect(lastRoot()).toBe('nuvra.splashScreen'));
  // The phone must stop getting push notifications for the last user now.
  expect(mockUnregister).toHaveBeenCalledTimes(1);
  // The saved refresh token has to be the one in the state, or the next start would use a
  // different session.
  expect(await storage.getItem('new:jwt:refresh')).toBe(auth().refreshToken);
  expect(Date.parse(auth().tokenExpires ?? '')).toBeGreaterThan(Date.now());
});

test('without a connection, the form says so, and trying again works later', async () => {
  // The same thunk is dispatched twice, which shows that a failed run leaves nothing behind in it.
  const login = requestLogin({ email: 'demo@nuvra.test', password });
  setTransport(async () => {
    throw new TypeError('Network request failed');
  });
  store.dispatch(login);
  await waitFor(() => expect(screens().Login.validationMessage).toMatch(/connection/i));
  await waitFor(() => expect(screens().Login.loading).toBe(0));
  // The form already shows the message, so there must be no toast as well.
  expect(store.getState().notifications).toEqual([]);

  // Puts a working service in place of the transport that throws.
  startService();
  store.dispatch(login);
  await waitFor(() => expect(lastRoot()).toBe('nuvra.splashScreen'));
});

test('an account with a second factor shows no error, and a backup code turns the second factor off', async () => {
  const askForCode = jest.fn();
  const secure = { email: 'secure@nuvra.test', password };
  store.dispatch(requestLogin({ ...secure, handleError: askForCode }));
  await waitFor(() => expect(askForCode).toHaveBeenCalledTimes(1));
  // Being asked for a code isn't a failure: the handler is called, and the form stays without a
  // message.
  expect(screens().Login.validationMessage).toBeFalsy();

  store.dispatch(requestBackupCodeLogin({ ...secure, backupCode: 'guessed' }));
  await waitFor(() => expect(screens().TwoFactorLogin.validationMessage).toMatch(/backup code is not valid/));
  // The one login call is from the first step. A wrong backup code stops the sign-in before it
  // sends another.
  expect(connection.calls.filter((call) => call.startsWith('POST auth/login'))).toHaveLength(1);

  // The code works only once, but the user can still sign in if the response was lost.
  const backupCode = connection.world.users.named(secure.email).twoFactor?.backupCode ?? '';
  // The service handles the reset once, but its response gets lost. The client sees a connection
  // error although the code is already used up, and the same code is then sent again.
  await connection.dev('fault', { path: 'auth/2fa/reset', kind: 'lose', times: 1 });
  store.dispatch(requestBackupCodeLogin({ ...secure, backupCode }));
  await waitFor(() => expect(screens().TwoFactorLogin.validationMessage).toMatch(/connection/));
  store.dispatch(requestBackupCodeLogin({ ...secure, backupCode }));
  await waitFor(() => expect(lastRoot()).toBe('nuvra.splashScreen'));
  expect(auth().user?.twoFactorEnabled).toBe(false);
});

test('an unverified user confirms the email address; requesting another code too soon points to the inbox', async () => {
  store.dispatch(requestLogin({ email: 'new@nuvra.test', password }));
  await waitFor(() => expect(lastRoot()).toBe('nuvra.auth.onboarding.confirmEmail'));
  const info = () => screens().OnboardingConfirmEmail.info;
  // Two requests in a row: the first reports the mail as sent, the second comes too soon. Both
  // texts go to `info`, not to `error`.
  store.dispatch(sendVerifyEmail('new@nuvra.test'));
  await waitFor(() => expect(info()).toContain('sent to new@nuvra.test.'));
  store.dispatch(sendVerifyEmail('new@nuvra.test'));
  await waitFor(() => expect(info()).toContain('check your inbox'));

  const next = jest.fn();
  store.dispatch(verifyEmail('WRONG1', next));
  // A wrong code also removes the earlier info text, so the form doesn't show it together with the
  // error.
  await waitFor(() => expect(screens().OnboardingConfirmEmail).toMatchObject({ info: '', loading: 0 }));
  expect(screens().OnboardingConfirmEmail.error).toBeTruthy();
  store.dispatch(verifyEmail(connection.world.outbox.mails[0]?.code ?? '', next));
  // Exactly one call in total, so the wrong code before it didn't move the user on.
  await waitFor(() => expect(next).toHaveBeenCalledTimes(1));
  expect(auth().user?.verifiedEmail).toBe(true);
});

test('signing in clears the data of another user who went back without signing out', async () => {
  store.dispatch(requestLogin({ email: 'new@nuvra.test', password }));
  await waitFor(() => expect(auth().user?.username).toBe('newcomer'));
  // User data lives in two places, the query cache and the store. Filling both shows that the
  // sign-in clears both.
  queryClient.setQueryData(['inventory'], ['a card']);
  store.dispatch({ type: 'nuvramobile/auth/SET_USER_FUNDS', payload: { deruduvi: 5 } });

  store.dispatch(requestLogin({ email: 'rival@nuvra.test', password }));
  await waitFor(() => expect(auth().user?.username).toBe('rival'));
  expect(queryClient.getQueryData(['inventory'])).toBeUndefined();
  expect(auth().funds).toBeUndefined();
  expect(lastRoot()).toBe('nuvra.splashScreen');
});

test('a late response doesn’t replace the user who has signed in since', async () => {
  // Holds back the response to the first login, so the second one overtakes it.
  const respond = holdNextAnswer('auth/login');
  store.dispatch(requestLogin({ email: 'demo@nuvra.test', password }));
  store.dispatch(requestLogin({ email: 'rival@nuvra.test', password }));
  await waitFor(() => expect(auth().user?.username).toBe('rival'));
  // The first request is still pending, so the counter hasn't returned to 0.
  expect(screens().Login.loading).toBeGreaterThan(0);
  respond();
  await waitFor(() => expect(screens().Login.loading).toBe(0));
  expect(auth().user?.username).toBe('rival');
  // One call, for the second user: the late response opened no screen either.
  expect(setRoot).toHaveBeenCalledTimes(1);
});

test('signing in with Apple sends one request at a time, with null for missing names, and reports new users', async () => {
  const onSuccess = jest.fn();
  const login = appleLogin({ authCode: 'a1', givenName: '', familyName: null, realUserStatus: 2, onSuccess });
  store.dispatch(login);
  // Sent while the first is still running, so it is ignored; hence the single request below.
  store.dispatch(login);
  await waitFor(() => expect(onSuccess).toHaveBeenCalledWith(expect.objectContaining({ isNew: true })));
  const sent = connection.requests.filter(({ url }) => url.includes('oauth/apple'));
  expect(sent).toHaveLength(1);
  // `categoryId` isn't among the arguments above; the thunk adds it.
  expect(await sent[0]?.json()).toEqual({
    categoryId: 1,
    authCode: 'a1',
    givenName: null,
    familyName: null,
    realUserStatus: 2,
  });
  expect(screens().Welcome.appleLoading).toBe(false);
});

test('a user who left the sign-up form still counts as new at the next sign-in, until they have entered the app', async () => {
  const apple = { authCode: 'left', givenName: null, familyName: null, realUserStatus: 2 };
  // `onSuccess` resolves the promise. If a sign-in fails, the promise never settles and the test
  // times out.
  const signInAgain = () =>
    new Promise<LoginResponse>((onSuccess) => store.dispatch(appleLogin({ ...apple, onSuccess })));
  // The first response arrives too late: another user has signed in by then.
  const respond = holdNextAnswer('oauth/apple/native');
  const lateSuccess = jest.fn();
  store.dispatch(appleLogin({ ...apple, onSuccess: lateSuccess }));
  store.dispatch(requestLogin({ email: 'rival@nuvra.test', password }));
  await waitFor(() => expect(auth().user?.username).toBe('rival'));
  respond();
  await waitFor(() => expect(screens().Welcome.appleLoading).toBe(false));
  // The service knows the account by now, but the client dropped the response, so nobody was told
  // that the user is new.
  expect(lateSuccess).not.toHaveBeenCalled();

  // Signing in alone doesn't use up `isNew`: it is still true the second time, and becomes false
  // only after `enterApp`.
  expect((await signInAgain()).isNew).toBe(true);
  const response = await signInAgain();
  expect(response.isNew).toBe(true);
  enterApp(response);
  expect((await signInAgain()).isNew).toBe(false);
});

test('settings and the URLs of sign-in pages load without a session', async () => {
  const open = jest.fn();
  store.dispatch(fetchSettings());
  store.dispatch(getOAuthUrl(open, 'zuq'));
  // Checked right after the dispatches. Settings use the counter and each provider has its own
  // flag, so Twitch stays false while Zuq loads.
  expect(screens().Welcome).toMatchObject({ loading: 1, zuqLoading: true, twitchLoading: false });
  await waitFor(() =>
    expect(open).toHaveBeenCalledWith({ url: expect.any(String), state: expect.any(String) }),
  );
  await waitFor(() => expect(screens().Welcome).toMatchObject({ loading: 0, zuqLoading: false }));
});

test('errors when signing in through Zuq, Twitch or Apple show as toasts', async () => {
  const apple = {
    authCode: 'a1',
    givenName: null,
    familyName: null,
    realUserStatus: 2,
    onSuccess: jest.fn(),
  };
  const toasts = () => store.getState().notifications.map(({ title, subtitle }) => `${title}: ${subtitle}`);
  // The pattern covers both providers and Apple, so one fault makes all three requests fail.
  await connection.dev('fault', { path: 'oauth/*', error: 'Closed for the night.' });
  store.dispatch(getOAuthUrl(jest.fn(), 'zuq'));
  store.dispatch(getOAuthUrl(jest.fn(), 'twitch'));
  store.dispatch(appleLogin(apple));
  // The three responses may arrive in any order, so the toasts are sorted before they are
  // compared.
  await waitFor(() =>
    expect(toasts().sort()).toEqual([
      'Failed to log in with Apple: Closed for the night.',
      'Failed to log in with Twitch: Closed for the night.',
      'Failed to log in with Zuq ID: Closed for the night.',
    ]),
  );

  await connection.dev('clear-faults');
  await connection.dev('fault', { path: 'oauth/*', kind: 'drop' });
  store.dispatch(getOAuthUrl(jest.fn(), 'zuq'));
  store.dispatch(appleLogin(apple));
  await waitFor(() => expect(screens().Welcome).toMatchObject({ zuqLoading: false, appleLoading: false }));
  // Skips the three toasts from above. Two requests failed without a connection, yet they add only
  // one toast.
  expect(toasts().slice(3)).toEqual(['No connection: Check your connection and try again.']);
});
