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
  store.dispatch(requestLogin({ ...UNVERIFIED, handleSuccess: () => undefined }));
  await waitFor(() => expect(store.getState().auth.user).toBeTruthy());
});

/** As every start and sign-in does, which then sends a code. */
const start = () => settle(() => startApp({ email: UNVERIFIED.email, verifiedEmail: false }));

/** As on another device. */
function confirmElsewhere() {
  connection.world.users.named(UNVERIFIED.email).verifiedEmail = true;
}

async function expectEntered() {
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.splashScreen'));
  expect(store.getState().auth.user?.verifiedEmail).toBe(true);
}

test('a start finds an address that was confirmed elsewhere, and asks for no code', async () => {
  confirmElsewhere();
  await start();
  await expectEntered();
  expect(connection.calls).not.toContain('POST auth/send-verify-email?');
});

test('as the first screen it tells itself what goes wrong', async () => {
  await start();
  await settle(() => store.dispatch(notifyNoConnection()));
  expect(await screen.findByText('No connection')).toBeTruthy();
});

test('a code whose answer was lost leads in all the same', async () => {
  await start();
  await screen.findByText(/successfully sent to/);
  await connection.dev('fault', { path: 'auth/verify-email', kind: 'lose' });
  fireEvent.changeText(screen.getByLabelText(/6-digit code/), connection.world.outbox.mails[0]?.code);
  fireEvent(screen.getByLabelText(/6-digit code/), 'submitEditing');
  await expectEntered();
});

test.each([
  ['drop', /^No connection/],
  ['refuse', 'Something went wrong.'],
])('a code whose order met with "%s" can be ordered again', async (kind, told) => {
  for (const path of ['user/info', 'auth/send-verify-email'])
    await connection.dev('fault', { path, kind, times: 1 });
  await start();
  await screen.findByText(told);
  expect(connection.world.outbox.mails).toHaveLength(0);
  skipCooldown();
  fireEvent.press(screen.getByText('Resend Verification Code'));
  await screen.findByText(/successfully sent to/);
  expect(screen.queryByText(told)).toBeNull();
  expect(connection.world.outbox.mails).toHaveLength(1);

  fireEvent.press(screen.getByText('GO BACK'));
  await waitFor(() => expect(shownScreen().name).toBe('nuvra.auth.screens.welcome'));
});

test('a refused code stays refused until the address is confirmed', async () => {
  await settle(() => openConfirmEmail(shownScreen().key));
  fireEvent.changeText(screen.getByLabelText(/6-digit code/), 'WRONG1');
  await press('CONTINUE');
  await screen.findByText(/^This code/);
  await waitFor(() => expect(store.getState().screens.auth.OnboardingConfirmEmail.loading).toBe(0));
  expect(shownScreen().name).toBe('nuvra.auth.onboarding.confirmEmail');

  confirmElsewhere();
  skipCooldown();
  await press('CONTINUE');
  await expectEntered();
});
