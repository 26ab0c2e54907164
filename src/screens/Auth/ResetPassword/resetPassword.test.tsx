/*
 * Runs the password reset through the rendered app against a simulated service, from the sign-in
 * screen to the new password. `openRequest` opens the first step, `requestReset` submits it, and
 * `openReset` goes on to a completed second form. Held answers and faults produce late, lost and
 * refused responses. `isReset` looks at the service's own data, so the tests can compare what the
 * app shows with what really happened.
 */
import { TWO_FACTOR } from '@service/world/seedUsers';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { storage } from '@/platform/storage';
import { openLogin, openRequestResetPassword } from '@/routes/auth';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openSignedOut, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const EMAIL = 'rival@nuvra.test';
const LOGIN = 'nuvra.auth.login';
const REQUEST = 'nuvra.packs.screens.RequestResetPassword';
const RESET = 'nuvra.packs.screens.ResetPassword';

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const expectShown = (name: string) => waitFor(() => expect(shownScreen().name).toBe(name));

/** Opens the first step, above the sign-in screen. */
async function openRequest(email = '') {
  const { connection } = await openSignedOut(() => openLogin(shownScreen().key));
  await settle(() => openRequestResetPassword(shownScreen().key, email));
  return connection;
}

async function requestReset() {
  skipCooldown();
  await press('REQUEST PASSWORD RESET');
}

/** Opens the second step and fills in its form. */
async function openReset(email: string) {
  const { calls, world, dev } = await openRequest(email);
  await requestReset();
  await expectShown(RESET);
  // Without a mail, the code stays blank and the form refuses to send it.
  type('Verification code', world.outbox.mails[0]?.code ?? '');
  type('New Password', 'sunset77');
  type('Confirm Password', 'sunset77');
  return {
    calls,
    isReset: () => world.users.hasPassword(world.users.named(email), 'sunset77'),
    // `times: 1` limits the fault to one request, so a second try gets through.
    fault: (path: string, kind: string) => dev('fault', { path, kind, times: 1 }),
  };
}

test('an invalid email address is not sent', async () => {
  const connection = await openRequest();
  await requestReset();
  expect(screen.getByText('Email cannot be blank.')).toBeTruthy();
  // A trailing space is enough to make the address invalid, because it isn't trimmed before the
  // check.
  type('Email', `${EMAIL} `);
  await requestReset();
  expect(screen.getByText('Invalid email address.')).toBeTruthy();
  expect(connection.requests).toHaveLength(0);
});

test('each emailed code opens the next step once', async () => {
  await openRequest(EMAIL);
  await requestReset();
  await expectShown(RESET);
  await press('Back');
  await expectShown(REQUEST);

  await press('Back');
  await expectShown(LOGIN);
  // The store still holds the outcome of the first request. A newly opened step must not take it
  // for its own and skip ahead.
  await settle(() => openRequestResetPassword(shownScreen().key, EMAIL));
  expect(shownScreen().name).toBe(REQUEST);
  await requestReset();
  await expectShown(RESET);
});

test('the next step is for the address that the code was sent to', async () => {
  await openRequest(EMAIL);
  const respond = holdNextAnswer('auth/send-reset-password');
  await requestReset();
  // The field is disabled while the request runs, so this text must not get in. If it did, the
  // next step could receive an address that has no code.
  type('Email', 'somebody@nuvra.test');
  respond();
  await expectShown(RESET);
  expect(shownScreen().props).toMatchObject({ email: EMAIL });
});

test('a late response about one address doesn’t open the next step for another', async () => {
  const { calls } = await openRequest(TWO_FACTOR.email);
  const respond = holdNextAnswer('auth/send-reset-password');
  await requestReset();
  await press('Back');
  await expectShown(LOGIN);
  await settle(() => openRequestResetPassword(shownScreen().key, EMAIL));
  // The answer now reaches the callback of the closed screen, whose `isMounted` check must stop
  // it.
  await settle(respond);
  // The new screen's button is busy at first, because `loading` is shared through the store. It
  // becomes usable when the late answer ends the first request.
  await screen.findByRole('button', { name: 'REQUEST PASSWORD RESET', disabled: false });
  expect(shownScreen().name).toBe(REQUEST);
  await requestReset();
  await expectShown(RESET);
  // One request from each of the two screens, and none repeated.
  expect(calls).toHaveLength(2);
});

// The success message alone stays for 5000 ms, which is already Jest's default limit for a test,
// so this one gets 12 seconds.
test('a successful reset returns to the sign-in screen, even if the user has closed the form', async () => {
  const hideKeyboard = jest.spyOn(Keyboard, 'dismiss');
  await openReset(EMAIL);
  await press('RESET PASSWORD');
  await screen.findByText('Password Reset Successful');
  expect(hideKeyboard).toHaveBeenCalled();
  // Closes the form while its timer is running. The request step shows until the timer goes on to
  // the sign-in screen.
  await press('Back');
  await expectShown(REQUEST);
  await waitFor(() => expect(shownScreen().name).toBe(LOGIN));
}, 12_000);

test.each([
  ['whose response is lost', 'lose', 'Password Reset Successful', true],
  ['that never arrives', 'drop', /^No connection/, false],
  ['that is refused', 'refuse', 'Something went wrong.', false],
])('a reset %s shows whether the password has changed', async (_, kind, message, isDone) => {
  const { calls, isReset, fault } = await openReset(EMAIL);
  await fault('auth/reset-password', kind);
  await press('RESET PASSWORD');
  await screen.findByText(message);
  // With 'lose', the service has set the password and the sign-in check confirms it. With 'drop',
  // the request never arrived, so the same check fails and the connection error stays. With
  // 'refuse', the answer is clear and no check is made.
  expect(isReset()).toBe(isDone);
  // After a refusal, the app must not try to sign in with the password: that would count as a wrong one.
  expect(calls.includes('POST auth/login?')).toBe(kind !== 'refuse');
});

test.each([EMAIL, TWO_FACTOR.email])(
  'after a lost response, trying again with the used code shows success: %s',
  async (email) => {
    const { isReset, fault } = await openReset(email);
    await fault('auth/reset-password', 'lose');
    // The check fails as well, so the first press can only report a missing connection, although
    // the password is already set.
    await fault('auth/login', 'drop');
    await press('RESET PASSWORD');
    await screen.findByText(/^No connection/);
    expect(isReset()).toBe(true);
    skipCooldown();
    // The service refuses the used code, but `isUnclear` is still set from the first try. The
    // check runs again, gets its answer this time and turns the refusal into a success.
    await press('RESET PASSWORD');
    await screen.findByText('Password Reset Successful');
    // Checking the new password must not sign in.
    expect(await storage.getItem('new:jwt:token')).toBeNull();
  },
);
