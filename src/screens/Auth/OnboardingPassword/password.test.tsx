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
const open = (props: Parameters<typeof openOnboardingPassword>[1]) =>
  settle(() => openOnboardingPassword(shownScreen().key, props));

function typePassword(password: string, confirmation = password) {
  fireEvent.changeText(screen.getByLabelText('Password'), password);
  fireEvent.changeText(screen.getByLabelText('Confirm Password'), confirmation);
}

test('by email: registers, signs in, and leads to the confirmation of the address', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  const homeId = shownScreen().key;
  await settle(() => openSignup(homeId, { homeId }));
  await open({ email: 'mina@home.test', username: 'minamoon', referral: '', homeId });
  typePassword('sunset77', 'sunset78');
  await press('CONTINUE');
  expect(screen.getByText('Your passwords do not match.')).toBeTruthy();
  expect(connection.calls).toEqual([]);

  typePassword('sunset77');
  fireEvent.press(screen.getByRole('checkbox'));
  skipCooldown();
  await press('CONTINUE');
  await expectShown('nuvra.auth.onboarding.confirmEmail');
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
  expect(store.getState().auth.recaptchaKey).toBeUndefined();

  await press('Back');
  expect(shownScreen().name).toBe(PASSWORD);
  await press('RETURN TO HOME');
  expect(shownScreen().name).toBe(WELCOME);
});

test.each(['auth/register', 'auth/login'])(
  'whoever got no answer from %s enters the new account at the next try',
  async (path) => {
    store.dispatch(setRecaptchaKey('solved'));
    await open({ email: 'mina@home.test', username: 'minamoon', referral: '' });
    await connection.dev('fault', { path, kind: 'lose', times: 1 });
    typePassword('sunset77');
    await press('CONTINUE');
    await waitFor(() => expect(store.getState().notifications).toMatchObject([{ title: 'No connection' }]));
    expect(shownScreen().name).toBe(PASSWORD);
    skipCooldown();
    await press('CONTINUE');
    await expectShown('nuvra.auth.onboarding.confirmEmail');
    expect(store.getState().auth.user?.username).toBe('minamoon');
    expect(connection.calls.filter((call) => call.includes('register'))).toHaveLength(1);
  },
);

test('a refused registration has used up the captcha’s answer, and the next try asks for another', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  await settle(() => openSignup(shownScreen().key, {}));
  await open({ email: 'mina@home.test', username: 'minamoon', referral: '' });
  await connection.dev('fault', { path: 'auth/register', error: 'The captcha has expired.', times: 1 });
  typePassword('sunset77');
  await press('CONTINUE');
  expect(await screen.findByText('The captcha has expired.')).toBeTruthy();
  typePassword('sunset77');
  skipCooldown();
  await press('CONTINUE');
  expect(shownScreen().name).toBe('nuvra.auth.onboarding.onboardingSignup');
  expect(screen.queryByText('Create Account')).toBeNull();
  expect(connection.calls).toHaveLength(1);
});

test('what never reached the service is sent again', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  await open({ email: 'mina@home.test', username: 'minamoon', referral: '' });
  await connection.dev('fault', { path: 'auth/register', kind: 'drop', times: 1 });
  typePassword('sunset77');
  await press('CONTINUE');
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  skipCooldown();
  await press('CONTINUE');
  await expectShown('nuvra.auth.onboarding.confirmEmail');
});

/** The step of somebody who has just signed in through a provider. */
async function showToProvidersUser() {
  const person = { authCode: 'robin', givenName: 'Robin', familyName: null, realUserStatus: 2 };
  store.dispatch(appleLogin({ ...person, onSuccess: () => undefined }));
  await waitFor(() => expect(store.getState().auth.user?.email).toBeTruthy());
  await open({ username: 'robin', isOauthSignup: true });
}

test('a provider’s user gets a password of their own and enters the app', async () => {
  await showToProvidersUser();
  await press('RETURN TO HOME');
  expect(shownScreen().name).toBe(WELCOME);

  await open({ username: 'robin', isOauthSignup: true });
  typePassword('sunset77');
  // The keyboard's last key does the same as the button.
  await settle(() => fireEvent(screen.getByLabelText('Confirm Password'), 'submitEditing'));
  await expectShown(ENTERED);
  const email = store.getState().auth.user?.email ?? '';
  await connection.signIn({ email, password: 'sunset77' });
});

test('a password may have been set though the service says that it is down', async () => {
  await showToProvidersUser();
  await connection.dev('fault', { path: 'user/password', status: 503, times: 1 });
  typePassword('sunset77');
  await press('CONTINUE');
  await waitFor(() => expect(store.getState().notifications).toMatchObject([{ title: 'No connection' }]));
  const { users } = connection.world;
  users.setPassword(users.get(store.getState().auth.user?.id ?? 0), 'sunset77');
  skipCooldown();
  await press('CONTINUE');
  await expectShown(ENTERED);
});

test('a password whose answer was lost, or that was set before, keeps nobody from going on', async () => {
  await showToProvidersUser();
  const email = store.getState().auth.user?.email ?? '';
  const changes = () => connection.calls.filter((call) => call.includes('user/password')).length;
  const goOn = async (password: string) => {
    typePassword(password);
    skipCooldown();
    await press('CONTINUE');
    await waitFor(() => expect(store.getState().screens.auth.OnboardingPassword.loading).toBe(0));
  };

  await connection.dev('fault', { path: 'user/password', kind: 'lose', times: 1 });
  await goOn('sunset77');
  expect(shownScreen().name).toBe(PASSWORD);
  await goOn('sunset77');
  await expectShown(ENTERED);

  // They come back to the step, which opens anew.
  const comeBack = async () => {
    await settle(showWelcome);
    await open({ username: 'robin', isOauthSignup: true });
  };
  await comeBack();
  const before = changes();
  await goOn('sunset77');
  await expectShown(ENTERED);
  expect(changes()).toBe(before);

  // This one never reaches the service, which therefore still wants to hear the first.
  await comeBack();
  await connection.dev('fault', { path: 'user/password', kind: 'drop', times: 1 });
  await goOn('moonrise88');
  expect(shownScreen().name).toBe(PASSWORD);
  await goOn('moonrise88');
  await expectShown(ENTERED);
  await connection.signIn({ email, password: 'moonrise88' });
});
