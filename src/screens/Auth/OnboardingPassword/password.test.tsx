import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setRecaptchaKey } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { popToRoot, setRoot } from '@/navigation/navigator';
import { openConfirmEmail } from '@/routes/auth';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { startSignedOut } from '@/testing/startSignedOut';
import { appleLogin } from '../Welcome/slice';
import OnboardingPassword from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  setRoot: jest.fn(),
  popToRoot: jest.fn(),
}));
jest.mock('@/routes/auth', () => ({ ...jest.requireActual('@/routes/auth'), openConfirmEmail: jest.fn() }));

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedOut());
});

const press = (label: string) => fireEvent.press(screen.getByRole('button', { name: label }));
function typePassword(password: string, confirmation = password) {
  fireEvent.changeText(screen.getByLabelText('Password'), password);
  fireEvent.changeText(screen.getByLabelText('Confirm Password'), confirmation);
}

test('by e-mail: registers, signs in, and leads to the confirmation of the address', async () => {
  store.dispatch(setRecaptchaKey('solved'));
  const account = { email: 'mina@home.test', username: 'minamoon', referral: '', homeId: 'home' };
  renderScreen(<OnboardingPassword componentId="password" {...account} />, store);
  typePassword('sunset77', 'sunset78');
  press('CONTINUE');
  expect(screen.getByText('Your passwords do not match.')).toBeTruthy();
  expect(connection.calls).toEqual([]);

  typePassword('sunset77');
  fireEvent.press(screen.getByRole('checkbox'));
  skipCooldown();
  press('CONTINUE');
  await waitFor(() => expect(openConfirmEmail).toHaveBeenCalledWith('password'));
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

  press('RETURN TO HOME');
  expect(popToRoot).toHaveBeenCalledWith('home');
});

/** The step of somebody who has just signed in through a provider. */
async function showToProvidersUser() {
  const person = { authCode: 'robin', givenName: 'Robin', familyName: null, realUserStatus: 2 };
  store.dispatch(appleLogin({ ...person, onSuccess: () => undefined }));
  await waitFor(() => expect(store.getState().auth.user?.email).toBeTruthy());
  renderScreen(<OnboardingPassword componentId="password" username="robin" isOauthSignup />, store);
}

test('a provider’s user gets a password of their own and enters the app', async () => {
  await showToProvidersUser();
  press('RETURN TO HOME');
  expect(popToRoot).toHaveBeenCalledWith('password');

  typePassword('sunset77');
  press('CONTINUE');
  await waitFor(() => expect(setRoot).toHaveBeenCalledTimes(1));
  const email = store.getState().auth.user?.email ?? '';
  await connection.signIn({ email, password: 'sunset77' });
  expect(openConfirmEmail).not.toHaveBeenCalled();
});

test('a password whose answer was lost, or that was set before, keeps nobody from going on', async () => {
  await showToProvidersUser();
  const email = store.getState().auth.user?.email ?? '';
  const changes = () => connection.calls.filter((call) => call.includes('user/password')).length;
  const goOn = async (password: string) => {
    typePassword(password);
    skipCooldown();
    press('CONTINUE');
    await waitFor(() => expect(store.getState().screens.auth.OnboardingPassword.loading).toBe(0));
  };

  await connection.dev('fault', { path: 'user/password', kind: 'lose', times: 1 });
  await goOn('sunset77');
  expect(setRoot).not.toHaveBeenCalled();
  await goOn('sunset77');
  expect(setRoot).toHaveBeenCalledTimes(1);

  // They come back to the step, which opens anew.
  screen.unmount();
  renderScreen(<OnboardingPassword componentId="again" username="robin" isOauthSignup />, store);
  const before = changes();
  await goOn('sunset77');
  expect(setRoot).toHaveBeenCalledTimes(2);
  expect(changes()).toBe(before);

  // This one never reaches the service, which therefore still wants to hear the first.
  await connection.dev('fault', { path: 'user/password', kind: 'drop', times: 1 });
  await goOn('moonrise88');
  await goOn('moonrise88');
  await waitFor(() => expect(setRoot).toHaveBeenCalledTimes(3));
  await connection.signIn({ email, password: 'moonrise88' });
});
