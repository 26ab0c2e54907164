/*
 * Runs the confirm-email screen against a test service, mostly by injecting faults and then
 * checking which screen is shown. Each test begins signed in as an unverified user, because the
 * service takes the address from the session. Tests either start the app as that user or open the
 * screen on top of the current one.
 */
import { UNVERIFIED } from '@service/world/seedUsers';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { startApp } from '@/core/roots';
import type { AppStore } from '@/core/store';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import { openConfirmEmail } from '@/routes/auth';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import type { Connection } from '@/testing/startService';
import { requestLogin } from '../Login/slice';

let connection: Connection;
let store: AppStore;

beforeEach(async () => {
  ({ connection, store } = await openSignedOut(() => undefined));
  // Success does nothing here, so the login leaves the navigation to the test.
  store.dispatch(requestLogin({ ...UNVERIFIED, handleSuccess: () => undefined }));
  await waitFor(() => expect(store.getState().auth.user).toBeTruthy());
});

/** Starts the app as an unverified user. That opens this screen, which sends a code. */
const start = () => settle(() => startApp({ email: UNVERIFIED.email, verifiedEmail: false }));

/**
 * Changes the service's record only. The app's stored user remains unverified until the app
 * requests user/info again.
 */
function confirmOnOtherDevice() {
  connection.world.users.named(UNVERIFIED.email).verifiedEmail = true;
}

async function expectEntered() {
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
  // Checks the store as well as the screen: entering the app must also replace the outdated user.
  expect(store.getState().auth.user?.verifiedEmail).toBe(true);
}

test('if the address was confirmed on another device, the app opens without sending a code', async () => {
  confirmOnOtherDevice();
  await start();
  await expectEntered();
  expect(connection.calls).not.toContain('POST auth/send-verify-email?');
});

test('if the confirmation is the app’s first screen, it can still show toasts', async () => {
  await start();
  await settle(() => store.dispatch(notifyNoConnection()));
  expect(await screen.findByText('No connection')).toBeTruthy();
});

test('the right code opens the app even if the response is lost', async () => {
  await start();
  await screen.findByText(/successfully sent to/);
  // The service accepts the code but the app gets no response. The failure handler then requests
  // user/info, finds the address verified and opens the app.
  await connection.dev('fault', { path: 'auth/verify-email', kind: 'lose' });
  fireEvent.changeText(screen.getByLabelText(/6-digit code/), connection.world.outbox.mails[0]?.code);
  fireEvent(screen.getByLabelText(/6-digit code/), 'submitEditing');
  await expectEntered();
});

test.each([
  ['drop', /^No connection/],
  ['refuse', 'Something went wrong.'],
])('if requesting a code fails (%s), the user can request it again', async (kind, message) => {
  // Both requests fail once. A failed user/info check must not stop the code from being requested,
  // and the failure of that second request is what shows the message. The check that follows
  // succeeds but finds the address unverified, so the screen stays.
  for (const path of ['user/info', 'auth/send-verify-email'])
    await connection.dev('fault', { path, kind, times: 1 });
  await start();
  await screen.findByText(message);
  expect(connection.world.outbox.mails).toHaveLength(0);
  skipCooldown();
  fireEvent.press(screen.getByText('Resend Verification Code'));
  await screen.findByText(/successfully sent to/);
  expect(screen.queryByText(message)).toBeNull();
  expect(connection.world.outbox.mails).toHaveLength(1);

  fireEvent.press(screen.getByText('GO BACK'));
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.auth.screens.welcome'));
});

test('a wrong code is refused, unless the address has been confirmed on another device', async () => {
  await settle(() => openConfirmEmail(shownScreen().key));
  // Six characters, as a shorter code would leave CONTINUE disabled.
  fireEvent.changeText(screen.getByLabelText(/6-digit code/), 'WRONG1');
  await press('CONTINUE');
  await screen.findByText(/^This code/);
  // The message appears before the follow-up user/info check has ended. The screen ignores a
  // submitted code while anything is loading, so the next press has to wait for zero.
  await waitFor(() => expect(store.getState().screens.auth.OnboardingConfirmEmail.loading).toBe(0));
  expect(shownScreen().name).toBe('nuvra.auth.onboarding.confirmEmail');

  confirmOnOtherDevice();
  skipCooldown();
  await press('CONTINUE');
  await expectEntered();
});
