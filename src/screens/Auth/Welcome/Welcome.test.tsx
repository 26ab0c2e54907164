/*
 * Runs the Welcome screen in the opened app and checks three paths: a toast for a signed-out user,
 * Zuq's sign-in without the category step, and Apple's sign-in from a canceled dialog to the
 * sign-up form. Apple's native module is mocked for all of them, and one test also replaces the
 * settings response.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  AppleAuthenticationCredentialState,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { showWelcome } from '@/core/roots';
import { addNotification } from '@/core/toasts/slice';
import { AppleButton } from '@/platform/AppleButton';
import { setTransport, transport } from '@/platform/http';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';

// The real module stays underneath, so `AppleAuthenticationCredentialState` keeps its actual
// values. The two mocked functions return undefined until a test gives them a result.
jest.mock('expo-apple-authentication', () => ({
  ...jest.requireActual('expo-apple-authentication'),
  // iOS renders this button itself.
  AppleAuthenticationButton: () => null,
  signInAsync: jest.fn(),
  getCredentialStateAsync: jest.fn(),
}));

test('a signed-out user sees errors right away, not after the next sign-in', async () => {
  const { store } = await openSignedOut();
  expect(await screen.findByTestId('welcomeScreen')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
  await settle(() =>
    store.dispatch(addNotification({ type: 'error', title: 'Failed to log in with Zuq ID' })),
  );
  expect(await screen.findByRole('alert', { name: /Failed to log in with Zuq ID/ })).toBeTruthy();
});

test('Zuq’s page opens right away if the settings don’t let users choose a category', async () => {
  await openSignedOut();
  const { fetch } = transport;
  // Answers only the settings request itself and passes the others to the previous `fetch`.
  setTransport(async (input, init) =>
    String(input).includes('/settings/')
      ? Response.json({ success: true, data: { switchStreamerCategory: false } })
      : fetch(input, init),
  );
  // Welcome loads the settings when it mounts, so it must open again to receive the replaced
  // answer.
  await settle(showWelcome);
  await press('SIGN IN WITH ZUQ ID');
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.screens.Auth.ZuqWebView'));
});

test('Apple’s dialog can be canceled and opened again; a new user then chooses a category and completes the account', async () => {
  const { connection } = await openSignedOut();
  const pressApple = () => settle(() => fireEvent.press(screen.UNSAFE_getByType(AppleButton)));
  const { REVOKED, AUTHORIZED } = AppleAuthenticationCredentialState;
  const appleCalls = () => connection.calls.filter((call) => call.includes('apple'));
  const credential = {
    authorizationCode: 'a1',
    fullName: { givenName: 'Robin' },
    realUserStatus: 2,
    user: 'r',
  };
  // The first press fails as a canceled dialog would. The second gets a credential, but its state
  // is `REVOKED`; from the third on it is `AUTHORIZED`.
  jest.mocked(signInAsync).mockRejectedValueOnce(new Error('Canceled'));
  await pressApple();
  jest.mocked(signInAsync).mockResolvedValue(credential as never);
  jest.mocked(getCredentialStateAsync).mockResolvedValueOnce(REVOKED).mockResolvedValue(AUTHORIZED);
  await pressApple();
  // Neither failed attempt may reach the service.
  expect(appleCalls()).toEqual([]);

  await pressApple();
  await press('Streamers');
  await waitFor(() =>
    expect(shownScreen()).toMatchObject({
      name: 'nuvra.auth.onboarding.onboardingSignup',
      props: { isAppleSignup: true, user: { username: 'Robin' } },
    }),
  );
  expect(appleCalls()).toHaveLength(1);
});
