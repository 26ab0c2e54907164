/*
 * Tests the password screen from both of its entrances, sign-up by email and through a provider,
 * against a test service. Most tests make one request fail and submit again, to check that the
 * second try neither repeats what the service has done nor skips what it hasn't. They start signed
 * out, and set the captcha token or sign in through Apple as the case requires. Results are read
 * from the shown screen, the store and the calls that the service recorded.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { showWelcome } from '@/core/roots';
import { setRecaptchaKey } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { openOnboardingPassword, openSignup } from '@/routes/auth';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { appleLogin } from '../Welcome/slice';

const WELCOME = 'nuvra.auth.screens.welcome';
const PASSWORD = 'nuvra.auth.onboarding.onboardingPassword';
const ENTERED = 'nuvra.splashScreen';

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  ({ connection, store } = await openSignedOut(() => undefined));
});

const expectShown = (name: string) => waitFor(() => expect(shownScreen().name).toBe(name));
/**
 * Opens the screen on top of the one that is shown. The type of the props is taken from the route
 * function, so it follows changes there.
 */
const open = (props: Parameters<typeof openOnboardingPassword>[1]) =>
  settle(() => openOnboardingPassword(shownScreen().key, props));

/**
 * With one argument both fields match, and a second one makes them differ. Typing also clears a
 * shown error, without which CONTINUE would stay disabled.
 */
function typePassword(password: string, confirmation = password) {
  fireEvent.changeText(screen.getByLabelText('Password'), password);
  fireEvent.changeText(screen.getByLabelText('Confirm Password'), confirmation);
}

test('signing up by email creates the account, signs in, and asks to confirm the email address', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  const homeId = shownScreen().key;
  // Puts the sign-up form between the welcome screen and this one, so RETURN TO HOME has more than
  // one screen to pop.
  await settle(() => openSignup(homeId, { homeId }));
  await open({ email: 'mina@home.test', username: 'minamoon', referral: '', homeId });
  typePassword('sunset77', 'sunset78');
  await press('CONTINUE');
  expect(screen.getByText('Your passwords do not match.')).toBeTruthy();
  // The mismatch is found locally, before anything is sent.
  expect(connection.calls).toEqual([]);

  typePassword('sunset77');
  fireEvent.press(screen.getByRole('checkbox'));
  skipCooldown();
  await press('CONTINUE');
  await expectShown('nuvra.auth.onboarding.confirmEmail');
  // The order matters: the login needs the account that the registration creates. The category
  // travels in the query, not in the body below.
  expect(connection.calls).toEqual(['POST auth/register?categoryId=1', 'POST auth/login?']);
  expect(await connection.requests[0]?.json()).toEqual({
    email: 'mina@home.test',
    username: 'minamoon',
    password: 'sunset77',
    referral: '',
    subscribeNewsletter: true,
    hcaptchaResponse: 'solved',
  });
  expect(store.getState().auth.user?.username).toBe('minamoon');
  // The token is removed once it has been used for a registration.
  expect(store.getState().auth.recaptchaKey).toBeUndefined();

  // Going back from the confirmation leads to the password screen, which was left open underneath.
  await press('Back');
  expect(shownScreen().name).toBe(PASSWORD);
  await press('RETURN TO HOME');
  expect(shownScreen().name).toBe(WELCOME);
});

test.each(['auth/register', 'auth/login'])(
  'after a lost response from %s, the next try signs in to the new account',
  async (path) => {
    store.dispatch(setRecaptchaKey('solved'));
    await open({ email: 'mina@home.test', username: 'minamoon', referral: '' });
    // With "lose", the service carries out the request but the app gets no response. The account
    // therefore exists in both cases, although the app can't tell.
    await connection.dev('fault', { path, kind: 'lose', times: 1 });
    typePassword('sunset77');
    await press('CONTINUE');
    await waitFor(() => expect(store.getState().notifications).toMatchObject([{ title: 'No connection' }]));
    expect(shownScreen().name).toBe(PASSWORD);
    skipCooldown();
    await press('CONTINUE');
    await expectShown('nuvra.auth.onboarding.confirmEmail');
    expect(store.getState().auth.user?.username).toBe('minamoon');
    // One registration over two tries: the second try has to sign in, as the account is already
    // there.
    expect(connection.calls.filter((call) => call.includes('register'))).toHaveLength(1);
  },
);

test('a refused registration uses up the captcha token, so the next try shows the captcha again', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  await settle(() => openSignup(shownScreen().key, {}));
  await open({ email: 'mina@home.test', username: 'minamoon', referral: '' });
  await connection.dev('fault', { path: 'auth/register', error: 'The captcha has expired.', times: 1 });
  typePassword('sunset77');
  await press('CONTINUE');
  expect(await screen.findByText('The captcha has expired.')).toBeTruthy();
  // Clears the refusal, which would otherwise keep CONTINUE disabled.
  typePassword('sunset77');
  skipCooldown();
  await press('CONTINUE');
  // Without a token, the second try calls askCaptcha, which pops this screen and uncovers the
  // sign-up form.
  expect(shownScreen().name).toBe('nuvra.auth.onboarding.onboardingSignup');
  expect(screen.queryByText('Create Account')).toBeNull();
  // Still just the refused call, so the second try stopped before sending.
  expect(connection.calls).toHaveLength(1);
});

test('a registration that never reached the service is sent again', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  await open({ email: 'mina@home.test', username: 'minamoon', referral: '' });
  // Unlike "lose", "drop" keeps the request from reaching the service. No account exists, so here
  // the second try has to register, and it does so without a new captcha.
  await connection.dev('fault', { path: 'auth/register', kind: 'drop', times: 1 });
  typePassword('sunset77');
  await press('CONTINUE');
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  skipCooldown();
  await press('CONTINUE');
  await expectShown('nuvra.auth.onboarding.confirmEmail');
});

/** Opens the screen for a user who has just signed up through Apple. */
async function openForProviderUser() {
  // The name is only partly given, which the sign-up has to accept.
  const person = { authCode: 'robin', givenName: 'Robin', familyName: null, realUserStatus: 2 };
  store.dispatch(appleLogin({ ...person, onSuccess: () => undefined }));
  await waitFor(() => expect(store.getState().auth.user?.email).toBeTruthy());
  // No email is passed, as setting a password for an existing account doesn't use it.
  await open({ username: 'robin', isOauthSignup: true });
}

test('a user who signed up through a provider sets a password and enters the app', async () => {
  await openForProviderUser();
  // Leaves without setting a password. No homeId is given either, so the screen falls back to its
  // own id and must still reach the welcome screen.
  await press('RETURN TO HOME');
  expect(shownScreen().name).toBe(WELCOME);

  await open({ username: 'robin', isOauthSignup: true });
  typePassword('sunset77');
  // The keyboard's "go" key does the same as the button.
  await settle(() => fireEvent(screen.getByLabelText('Confirm Password'), 'submitEditing'));
  // The user was known before submitting and needs no confirmation, so the app opens directly.
  await expectShown(ENTERED);
  const email = store.getState().auth.user?.email ?? '';
  // Signs in separately, to show that the service really stored the password.
  await connection.signIn({ email, password: 'sunset77' });
});

test('a password may have been set even though the service responded with 503', async () => {
  await openForProviderUser();
  await connection.dev('fault', { path: 'user/password', status: 503, times: 1 });
  typePassword('sunset77');
  await press('CONTINUE');
  // The 503 is reported like a lost connection rather than as a refusal, because the outcome is
  // uncertain.
  await waitFor(() => expect(store.getState().notifications).toMatchObject([{ title: 'No connection' }]));
  const { users } = connection.world;
  // Puts the service in the state it would have if it had saved the password before responding
  // with 503. The second try must then recognize the password as set.
  users.setPassword(users.get(store.getState().auth.user?.id ?? 0), 'sunset77');
  skipCooldown();
  await press('CONTINUE');
  await expectShown(ENTERED);
});

test('users can continue with a password that is already set, or whose response was lost', async () => {
  await openForProviderUser();
  const email = store.getState().auth.user?.email ?? '';
  // A function, so that it counts the calls at the time it is used.
  const changes = () => connection.calls.filter((call) => call.includes('user/password')).length;
  const submit = async (password: string) => {
    typePassword(password);
    skipCooldown();
    await press('CONTINUE');
    // The screen is checked right after this, and a request that is still running would make that
    // check too early.
    await waitFor(() => expect(store.getState().screens.auth.OnboardingPassword.loading).toBe(0));
  };

  // The password is set but the response is lost. The first try stays on the screen, and the
  // second one with the same password enters.
  await connection.dev('fault', { path: 'user/password', kind: 'lose', times: 1 });
  await submit('sunset77');
  expect(shownScreen().name).toBe(PASSWORD);
  await submit('sunset77');
  await expectShown(ENTERED);

  // Opens the screen again, after a visit to the welcome screen.
  const reopen = async () => {
    await settle(showWelcome);
    await open({ username: 'robin', isOauthSignup: true });
  };
  await reopen();
  // The password is already "sunset77" by now, so submitting it again has to enter the app without
  // another request to change it.
  const before = changes();
  await submit('sunset77');
  await expectShown(ENTERED);
  expect(changes()).toBe(before);

  // This password never reaches the service, which therefore still requires the first one as the old password.
  await reopen();
  await connection.dev('fault', { path: 'user/password', kind: 'drop', times: 1 });
  await submit('moonrise88');
  // The app must not count the new password as set after a failed try, nor forget the old one,
  // which the next try needs.
  expect(shownScreen().name).toBe(PASSWORD);
  await submit('moonrise88');
  await expectShown(ENTERED);
  // Entering the app alone would not prove the change: this shows that the second try reached the
  // service.
  await connection.signIn({ email, password: 'moonrise88' });
});
