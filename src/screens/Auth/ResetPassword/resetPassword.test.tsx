import { TWO_FACTOR } from '@service/world/seedUsers';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { storage } from '@/platform/storage';
import { openLogin, openRequestResetPassword } from '@/routes/auth';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const EMAIL = 'rival@nuvra.test';
const LOGIN = 'nuvra.auth.login';
const REQUEST = 'nuvra.packs.screens.RequestResetPassword';
const RESET = 'nuvra.packs.screens.ResetPassword';

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const expectShown = (name: string) => waitFor(() => expect(shownScreen().name).toBe(name));

/** The first step, above the sign-in. */
async function openRequest(email = '') {
  const { connection } = await openSignedOut(() => openLogin(shownScreen().key));
  await settle(() => openRequestResetPassword(shownScreen().key, email));
  return connection;
}

async function requestReset() {
  skipCooldown();
  await press('REQUEST PASSWORD RESET');
}

test('a wrong address is not sent', async () => {
  const connection = await openRequest();
  await requestReset();
  expect(screen.getByText('Email cannot be blank.')).toBeTruthy();
  type('Email', `${EMAIL} `);
  await requestReset();
  expect(screen.getByText('Invalid email address.')).toBeTruthy();
  expect(connection.requests).toHaveLength(0);
});

test('every mailed code opens the next step once', async () => {
  await openRequest(EMAIL);
  await requestReset();
  await expectShown(RESET);
  await press('Back');
  await expectShown(REQUEST);

  await press('Back');
  await expectShown(LOGIN);
  await settle(() => openRequestResetPassword(shownScreen().key, EMAIL));
  expect(shownScreen().name).toBe(REQUEST);
  await requestReset();
  await expectShown(RESET);
});

test('the new password leads back to the sign-in, also after the step was closed', async () => {
  const connection = await openRequest(EMAIL);
  await requestReset();
  await expectShown(RESET);
  type('Verification code', connection.world.outbox.mails[0]?.code ?? '');
  type('New Password', 'sunset77');
  type('Confirm Password', 'sunset77');
  await press('RESET PASSWORD');
  await screen.findByText('Password Reset Successful');
  await press('Back');
  await expectShown(REQUEST);
  await waitFor(() => expect(shownScreen().name).toBe(LOGIN), { timeout: 6000 });
}, 12_000);

test.each([EMAIL, TWO_FACTOR.email])(
  'a code that a lost answer has used up is no failure: %s',
  async (email) => {
    const connection = await openRequest(email);
    await requestReset();
    await expectShown(RESET);
    const { users, outbox } = connection.world;
    type('Verification code', outbox.mails[0]?.code ?? '');
    type('New Password', 'sunset77');
    type('Confirm Password', 'sunset77');
    await connection.dev('fault', { path: 'auth/reset-password', kind: 'lose', times: 1 });
    await connection.dev('fault', { path: 'auth/login', kind: 'drop', times: 1 });
    await press('RESET PASSWORD');
    await screen.findByText(/No connection/);
    expect(users.hasPassword(users.named(email), 'sunset77')).toBe(true);
    skipCooldown();
    await press('RESET PASSWORD');
    await screen.findByText('Password Reset Successful');
    // Nobody is signed in by that.
    expect(await storage.getItem('new:jwt:token')).toBeNull();
  },
);
