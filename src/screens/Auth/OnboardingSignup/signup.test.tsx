/*
 * Tests the sign-up screen inside the app, against a test service whose users and faults the tests
 * can change. The captcha's web page is the part replaced here by a mock, and tests play its role
 * by posting messages. Most tests skip the captcha by storing a token first, then type, press
 * CONTINUE and look at the shown screen, the store or the service's data. Responses arrive
 * asynchronously, so a test has to wait for a check to end before it relies on the button.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { imageUrl } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { SET_CATEGORY } from '@/core/app/slice';
import { startApp } from '@/core/roots';
import { setRecaptchaKey } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import type { ScreenProps } from '@/navigation/types';
import type { WebPageProps } from '@/platform/WebPage';
import { openSignup } from '@/routes/auth';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { leaveEmpty, openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { appleLogin } from '../Welcome/slice';
import { checkUsername } from './slice';
import { throttle } from './throttle';

/**
 * Holds the props of the latest render, so that tests can call `onMessage` as the page would. Jest
 * moves `jest.mock` above the imports and lets its factory use outer variables only if their names
 * start with `mock`.
 */
let mockPage: WebPageProps;
jest.mock('@/platform/WebPage', () => ({
  WebPage: (props: WebPageProps) => {
    mockPage = props;
    return null;
  },
}));

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  ({ connection, store } = await openSignedOut(() => undefined));
});

const open = (props: ScreenProps['nuvra.auth.onboarding.onboardingSignup'] = {}) =>
  settle(() => openSignup(shownScreen().key, props));

/** Opens the form, with the captcha already solved. */
const openForm = (props?: Parameters<typeof open>[0]) => {
  // Stored before the screen opens, so the form shows without a captcha stage in between.
  store.dispatch(setRecaptchaKey('solved'));
  return open(props);
};

const postMessage = (message: string) => act(async () => mockPage.onMessage?.(message));
/**
 * `JSON.stringify` leaves out an undefined token, so `reportCaptcha('shown')` posts
 * `{"captcha":"shown"}`.
 */
const reportCaptcha = (captcha: string, token?: string) => postMessage(JSON.stringify({ captcha, token }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const continueButton = () => screen.getByRole('button', { name: 'CONTINUE' });
const pressContinue = () => settle(() => fireEvent.press(continueButton()));
const FORM = 'nuvra.auth.onboarding.onboardingSignup';
const PASSWORD = 'nuvra.auth.onboarding.onboardingPassword';
const form = () => store.getState().screens.auth.OnboardingSignup;

/** Creates an account by signing in with Apple, and returns its user. */
async function signUpWithApple() {
  store.dispatch(
    appleLogin({
      authCode: 'robin',
      givenName: 'Robin',
      familyName: null,
      realUserStatus: 2,
      // Nothing to do here: the tests open the sign-up screen themselves.
      onSuccess: () => undefined,
    }),
  );
  // `waitFor` tries again as long as its callback throws, so the error below means "keep waiting"
  // until the user is in the store.
  return waitFor(() => {
    const { user } = store.getState().auth;
    if (!user) throw new Error('Not signed in yet');
    return user;
  });
}

test('the form only shows once the captcha is solved', async () => {
  await open();
  // Pressing TRY AGAIN puts the screen back in its loading stage, so the next failure starts from
  // the same state.
  for (const failure of ['cancel', 'error', 'expired']) {
    await reportCaptcha('shown');
    expect(screen.queryByRole('progressbar')).toBeNull();
    await reportCaptcha(failure);
    expect(store.getState().auth.recaptchaError).toBe(failure);
    fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  }
  // Messages from other scripts in the page must be ignored.
  for (const message of ['', 'ready', '"solved"', 'null', '{"source":"other","token":"x"}'])
    await postMessage(message);
  // Without a token, even a `solved` message must not open the form.
  await reportCaptcha('solved');
  expect(store.getState().auth.recaptchaKey).toBeUndefined();
  await press('Cancel');
  expect(shownScreen().name).toBe('nuvra.auth.screens.welcome');

  await open();
  // `jest.mocked` changes only the type, so `console.info` must already be a mock at this point.
  const log = jest.mocked(console.info);
  await reportCaptcha('solved', 'the-token');
  expect(screen.getByText('Create Account')).toBeTruthy();
  expect(store.getState().auth.recaptchaKey).toBe('the-token');
  expect(JSON.stringify(log.mock.calls)).not.toContain('the-token');
});

test('a captcha that doesn’t appear in time can be tried again', async () => {
  await open();
  // Installed before the retry, so that the timeout which the retry starts runs on the fake clock.
  jest.useFakeTimers();
  await reportCaptcha('error');
  fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  // 19,000 ms is just under the limit of 20,000 ms, so the loader must still show. The next 1000
  // ms reach the limit.
  await act(() => jest.advanceTimersByTimeAsync(19_000));
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByRole('button', { name: 'TRY AGAIN' })).toBeTruthy();
  jest.useRealTimers();
});

// Spaces alone count as blank, and `mina` has 4 characters, one fewer than the minimum.
test.each([
  ['   ', 'moonfan', 'Email cannot be blank.'],
  ['mina@home', 'moonfan', 'Invalid email address.'],
  ['mina@home.test', '  ', 'Username cannot be blank.'],
  ['mina@home.test', 'mina', 'Username must be 5 - 16 characters.'],
])('the email address "%s" with the username "%s" shows "%s"', async (email, username, message) => {
  await openForm();
  type('Email Address', email);
  type('Username', username);
  // CONTINUE is disabled while a check runs, so an earlier press would do nothing.
  await waitFor(() => expect(form().emailChecking).toBe(false));
  await pressContinue();
  expect(await screen.findByText(message)).toBeTruthy();
  expect(shownScreen().name).toBe(FORM);
});

test('the error about a short username disappears once the username is long enough', async () => {
  const user = await signUpWithApple();
  await openForm({ isOauthSignup: true, user });
  type('Username', 'moon');
  await pressContinue();
  expect(continueButton()).toBeDisabled();
  type('Username', 'moonfan');
  // The longer username starts a check of its own, so the button may not be enabled at once.
  await waitFor(() => expect(continueButton()).toBeEnabled());
  expect(screen.queryByText(/must be 5 - 16/)).toBeNull();
});

test('signing up by email requires an email address and a username that are still available', async () => {
  await openForm({ homeId: 'home' });
  // The plus sign shows that the address is encoded in the URL of the check.
  type('Email Address', 'mina+1@home.test');
  type('Username', 'collector');
  expect(await screen.findByText('This username is already taken.')).toBeTruthy();
  await waitFor(() => expect(form()).toMatchObject({ emailAvailable: true, usernameAvailable: false }));

  type('Username', 'minamoon');
  await waitFor(() => expect(form().usernameAvailable).toBe(true));
  expect(screen.queryByText('This username is already taken.')).toBeNull();
  await pressContinue();
  // The form's values travel on as props, because the password screen needs them to register the
  // account.
  expect(shownScreen()).toMatchObject({
    name: PASSWORD,
    props: { email: 'mina+1@home.test', username: 'minamoon', referral: '', homeId: 'home' },
  });
});

test('a user who signed up through a provider chooses a username, and then a password', async () => {
  const user = await signUpWithApple();
  await openForm({ isOauthSignup: true, user });
  type('Username', 'moonfan');
  type('Referral User (Optional)', 'nobodyhere');
  await waitFor(() => expect(form().usernameAvailable).toBe(true));
  await pressContinue();
  // The refusal also starts a new check of the username, since it differs from the account's
  // current one. That check succeeds, but it must leave this error alone, because the error isn't
  // the one recorded for the username.
  expect(await screen.findByText('We don’t know this referral name.')).toBeTruthy();
  expect(shownScreen().name).toBe(FORM);

  type('Referral User (Optional)', 'collector');
  expect(screen.queryByText('We don’t know this referral name.')).toBeNull();
  skipCooldown();
  await pressContinue();
  await waitFor(() =>
    expect(shownScreen()).toMatchObject({
      name: PASSWORD,
      props: { username: 'moonfan', isOauthSignup: true },
    }),
  );
  expect(store.getState().auth.user?.username).toBe('moonfan');
  // The referral is typed as a username, but the service stores the id of that user.
  expect(connection.world.users.byUsername('moonfan')?.referredBy).toBe(
    connection.world.users.byUsername('collector')?.id,
  );
});

test('a user who signed up through Twitch sees that account, and can keep its username', async () => {
  const user = await signUpWithApple();
  // The account itself comes from Apple, so the Twitch details are added to the user passed to the
  // screen. No username is typed below: the one that gets saved is the linked account's.
  await openForm({
    isOauthSignup: true,
    user: { ...user, twitch: { username: 'moonfan', avatar: '/moon.png' } },
  });
  expect(screen.getByText('Successfully Connected')).toBeTruthy();
  const images = screen.UNSAFE_getAllByType(PlatformImage).map(({ props }) => props.source);
  expect(images).toContainEqual({ uri: imageUrl('/moon.png') });
  await pressContinue();
  await waitFor(() => expect(shownScreen().name).toBe(PASSWORD));
  expect(store.getState().auth.user?.username).toBe('moonfan');
});

test('after a username couldn’t be checked, the next one is checked', async () => {
  const user = await signUpWithApple();
  // Drops one response to a username check, whichever name is asked about, so the second check
  // gets through.
  await connection.dev('fault', { path: 'auth/check-username/*', kind: 'drop', times: 1 });
  await openForm({ isOauthSignup: true, user });
  type('Username', 'moonfan');
  await waitFor(() => expect(store.getState().notifications).toMatchObject([{ title: 'No connection' }]));
  // A lost connection shows a toast and sets no form error, which would have disabled the button.
  expect(continueButton()).toBeEnabled();
  type('Username', 'moonfans');
  await waitFor(() => expect(form().usernameAvailable).toBe(true));
});

test('if the username is taken after its check, the user can choose another one right away', async () => {
  const user = await signUpWithApple();
  await openForm({ isOauthSignup: true, user });
  type('Username', 'moonfan');
  await waitFor(() => expect(form().usernameAvailable).toBe(true));
  // Gives the name to another user behind the form's back, after the check has found it available.
  Object.assign(connection.world.users.named('rival'), { username: 'moonfan' });
  await pressContinue();
  expect(await screen.findByText('This username is already taken.')).toBeTruthy();
  // The refused update doesn't say which field was wrong. The username is therefore checked again,
  // which sets this flag and records the error as the username's.
  await waitFor(() => expect(form().usernameAvailable).toBe(false));
  // Neither the button nor the keyboard's "go" key may send the same username again.
  type('Referral User (Optional)', 'collector');
  // Editing the referral clears the form's error unless it is recorded for another field. This one
  // belongs to the username, so it stays and keeps the button disabled.
  expect(continueButton()).toBeDisabled();
  await settle(() => fireEvent(screen.getByLabelText('Referral User (Optional)'), 'submitEditing'));
  // The one PATCH is the refused update, so the submit key has sent nothing.
  expect(connection.calls.filter((call) => call.startsWith('PATCH'))).toHaveLength(1);
  type('Username', 'moonfans');
  await waitFor(() => expect(continueButton()).toBeEnabled());
  expect(screen.queryByText('This username is already taken.')).toBeNull();
});

test('a late response about an earlier username is ignored', async () => {
  // Holds back the answer about `collector`, so the later check of `moonfan` is answered first.
  // `collector` is taken: if its answer were applied, it would show an error and reset the
  // availability.
  const respond = holdNextAnswer('auth/check-username/collector');
  store.dispatch(checkUsername('collector'));
  store.dispatch(checkUsername('moonfan'));
  await waitFor(() => expect(form().usernameAvailable).toBe(true));
  await settle(respond);
  // Gives the late response time to reach the store. Without the pause, the test could pass before
  // anything had arrived.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(form()).toMatchObject({ usernameAvailable: true, usernameChecking: false, error: undefined });
});

test.each([
  [1, 'nuvra.auth.onboarding.csgo.CsgoOpenPack'],
  [2, 'nuvra.auth.onboarding.streamers.StreamersOpenPack'],
])(
  'for category %s, a user who signed up through Apple sees its tutorial and needs no password',
  async (id, name) => {
    const user = await signUpWithApple();
    store.dispatch(SET_CATEGORY(id));
    await openForm({ isAppleSignup: true, user });
    // Submits from the keyboard with nothing typed, so the user keeps the username they already
    // have.
    await settle(() => fireEvent(screen.getByLabelText('Referral User (Optional)'), 'submitEditing'));
    await waitFor(() =>
      expect(shownScreen()).toMatchObject({
        name,
        props: { username: user.username, emailVerified: true },
      }),
    );
  },
);

test('a user without an email address is never asked to confirm one', async () => {
  const { id, ...user } = await signUpWithApple();
  // The address is removed here and in the props, so the service and the screen agree. With
  // `verifiedEmail` false, code that looked at this flag alone would ask for a confirmation.
  Object.assign(connection.world.users.get(id), { email: undefined, verifiedEmail: false });
  await openForm({ isOauthSignup: true, user: { ...user, id, email: undefined } });
  await pressContinue();
  await waitFor(() => expect(shownScreen().name).toBe(PASSWORD));
  type('Password', 'sunset77');
  type('Confirm Password', 'sunset77');
  skipCooldown();
  await pressContinue();
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));

  leaveEmpty('nuvra.home.screens.home');
  const known = store.getState().auth.user;
  // Starts the app again for the same user, to show that the next launch doesn't ask for a
  // confirmation either.
  if (known) await settle(() => startApp(known));
  expect(shownScreen().name).toBe('nuvra.home.screens.home');
});

test('while the user types, the first text is checked immediately and the latest one after a pause', () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const check = throttle(run, 1000);
  // `a` runs at once. `ab` and `abc` fall within the pause, and the later one replaces the
  // earlier, so only `abc` runs after 1000 ms.
  for (const text of ['a', 'ab', 'abc']) check(text);
  expect(run.mock.calls).toEqual([['a']]);
  jest.advanceTimersByTime(1000);
  expect(run.mock.calls).toEqual([['a'], ['abc']]);
  // The delayed run of `abc` starts a new pause, so `abcd` has to wait another 1000 ms and the
  // count stays at 2 until then.
  check('abcd');
  expect(run).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(1000);
  expect(run).toHaveBeenLastCalledWith('abcd');
  jest.useRealTimers();
});
