import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setRecaptchaKey } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { pop, setRoot } from '@/navigation/navigator';
import type { WebPageProps } from '@/platform/WebPage';
import { openOnboardingPassword } from '@/routes/auth';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { appleLogin } from '../Welcome/slice';
import OnboardingSignup from './index';
import { throttle } from './throttle';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  setRoot: jest.fn(),
  pop: jest.fn(),
}));
jest.mock('@/routes/auth', () => ({
  ...jest.requireActual('@/routes/auth'),
  openOnboardingPassword: jest.fn(),
}));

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
  jest.clearAllMocks();
  ({ connection, store } = await startSignedOut());
});

const say = (message: string) => act(async () => mockPage.onMessage?.(message));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const pressContinue = () => fireEvent.press(screen.getByRole('button', { name: 'CONTINUE' }));
const form = () => store.getState().screens.auth.OnboardingSignup;

/** A new account, as Apple's sign-in makes it. */
async function newUser() {
  store.dispatch(
    appleLogin({
      authCode: 'robin',
      givenName: 'Robin',
      familyName: null,
      realUserStatus: 2,
      onSuccess: () => undefined,
    }),
  );
  return waitFor(() => {
    const { user } = store.getState().auth;
    if (!user) throw new Error('Not signed in yet');
    return user;
  });
}

test('the form shows only to who has solved the captcha', async () => {
  renderScreen(<OnboardingSignup componentId="signup" />, store);
  for (const failure of ['cancel', 'error', 'expired']) {
    await say(failure);
    expect(store.getState().auth.recaptchaError).toBe(failure);
    fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
  }
  await say('');
  expect(screen.queryByText('Create Account')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(pop).toHaveBeenCalledWith('signup');

  const log = jest.mocked(console.info);
  await say('the-answer');
  expect(screen.getByText('Create Account')).toBeTruthy();
  expect(store.getState().auth.recaptchaKey).toBe('the-answer');
  expect(JSON.stringify(log.mock.calls)).not.toContain('the-answer');
});

test.each([
  ['   ', 'moonfan', 'Email cannot be blank.'],
  ['mina@home', 'moonfan', 'Invalid email address.'],
  ['mina@home.test', '  ', 'Username cannot be blank.'],
  ['mina@home.test', 'mina', 'Username must be 5 - 16 characters.'],
])('"%s" and "%s" are answered with "%s"', async (email, username, message) => {
  store.dispatch(setRecaptchaKey('solved'));
  renderScreen(<OnboardingSignup componentId="signup" />, store);
  type('Email Address', email);
  type('Username', username);
  await waitFor(() => expect(form().emailChecking).toBe(false));
  pressContinue();
  expect(await screen.findByText(message)).toBeTruthy();
  expect(openOnboardingPassword).not.toHaveBeenCalled();
});

test('a name that is long enough now puts away what was said about the short one', async () => {
  const user = await newUser();
  store.dispatch(setRecaptchaKey('solved'));
  renderScreen(<OnboardingSignup componentId="signup" isOauthSignup user={user} />, store);
  type('Username', 'moon');
  pressContinue();
  expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeDisabled();
  type('Username', 'moonfan');
  await waitFor(() => expect(screen.getByRole('button', { name: 'CONTINUE' })).toBeEnabled());
  expect(screen.queryByText(/must be 5 - 16/)).toBeNull();
});

test('by e-mail, both names must be free before the password is asked for', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  renderScreen(<OnboardingSignup componentId="signup" homeId="home" />, store);
  type('Email Address', 'mina+1@home.test');
  type('Username', 'collector');
  expect(await screen.findByText('This user name is already taken.')).toBeTruthy();
  await waitFor(() => expect(form()).toMatchObject({ emailAvailable: true, usernameAvailable: false }));

  type('Username', 'minamoon');
  await waitFor(() => expect(form().usernameAvailable).toBe(true), { timeout: 3000 });
  expect(screen.queryByText('This user name is already taken.')).toBeNull();
  pressContinue();
  expect(openOnboardingPassword).toHaveBeenCalledWith('signup', {
    email: 'mina+1@home.test',
    username: 'minamoon',
    referral: '',
    homeId: 'home',
  });
});

test('a provider’s new user chooses a name, which the session takes over, and then a password', async () => {
  const user = await newUser();
  store.dispatch(setRecaptchaKey('solved'));
  renderScreen(<OnboardingSignup componentId="signup" isOauthSignup user={user} />, store);
  type('Username', 'moonfan');
  type('Referral User (Optional)', 'nobodyhere');
  await waitFor(() => expect(form().usernameAvailable).toBe(true));
  pressContinue();
  expect(await screen.findByText('There is no user with this referral name.')).toBeTruthy();
  expect(openOnboardingPassword).not.toHaveBeenCalled();

  act(() => void store.dispatch({ type: 'nuvramobile/screens/auth/OnboardingSignup/SET_ERROR' }));
  type('Referral User (Optional)', 'collector');
  skipCooldown();
  pressContinue();
  await waitFor(() =>
    expect(openOnboardingPassword).toHaveBeenCalledWith('signup', {
      username: 'moonfan',
      isOauthSignup: true,
    }),
  );
  expect(store.getState().auth.user?.username).toBe('moonfan');
  expect(connection.world.users.byUsername('moonfan')?.referredBy).toBe(
    connection.world.users.byUsername('collector')?.id,
  );
});

test('Apple’s new user goes into the app without a password', async () => {
  const user = await newUser();
  store.dispatch(setRecaptchaKey('solved'));
  renderScreen(<OnboardingSignup componentId="signup" isAppleSignup user={user} />, store);
  pressContinue();
  await waitFor(() => expect(setRoot).toHaveBeenCalledTimes(1));
  expect(openOnboardingPassword).not.toHaveBeenCalled();
});

test('typing checks the first text at once and the last one when the pause ends', () => {
  jest.useFakeTimers();
  const run = jest.fn();
  const check = throttle(run, 1000);
  for (const text of ['a', 'ab', 'abc']) check(text);
  expect(run.mock.calls).toEqual([['a']]);
  jest.advanceTimersByTime(1000);
  expect(run.mock.calls).toEqual([['a'], ['abc']]);
  check('abcd');
  expect(run).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(1000);
  expect(run).toHaveBeenLastCalledWith('abcd');
  jest.useRealTimers();
});
