/*
 * Runs the two-factor screen inside the whole app against a simulated service, and checks what the
 * user sees as well as what the Redux store, the storage and the clipboard receive.
 * `connection.world` is the service's side, so a test can read a pending secret there or change an
 * account without the app knowing. `connection.dev('fault', …)` makes requests to a path fail, and
 * `holdNextAnswer` keeps an answer back until `release` runs. Both must be set before the press
 * that sends the request.
 */
import { authenticatorCode } from '@service/domains/session/authenticator';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Linking, Platform } from 'react-native';
import { backNavigation } from '@/navigation/backNavigation';
import { storage } from '@/platform/storage';
import { show2FA } from '@/routes/nav';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { goBack, openApp, press, settle } from '@/testing/openApp';

jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn() }));

const type = (name: string, text: string) => fireEvent.changeText(screen.getByLabelText(name), text);

test('the screen offers nothing before the account has loaded, and reloads it after a refusal', async () => {
  const { connection, user } = await openApp(() => undefined);
  const account = connection.world.users.get(user.id);
  // Both drops have to be used up before TRY AGAIN, or that attempt would fail as well.
  await connection.dev('fault', { path: 'user/info', kind: 'drop', times: 2 });
  await act(async () => show2FA());
  await screen.findByText('We couldn’t load this.');
  expect(screen.queryByText('ENABLE')).toBeNull();

  // In the meantime, another phone turns two-factor authentication on, and later off again.
  const twoFactor = { secret: 'JBSWY3DPEHPK3PXP', backupCode: '12345678' };
  // This changes the service's record directly, so the app learns of it only when it fetches the
  // user again.
  Object.assign(account, { twoFactorEnabled: true, twoFactor });
  await press('TRY AGAIN');
  await screen.findByText(/^To disable/);
  Object.assign(account, { twoFactorEnabled: false, twoFactor: undefined });
  type('Enter Two-Factor Code', '123456');
  // The account is already off, so the service refuses the code. The check that follows finds
  // `twoFactorEnabled` false, which is what 'off' asked for, and the screen closes itself because
  // it saw the user go from on to off.
  await press('DISABLE');
  await waitFor(() => expect(backNavigation.countSteps()).toBe(0));
});

test('closing the screen removes the setup and its secret from the store', async () => {
  const { store } = await openApp(show2FA);
  await press('ENABLE');
  await screen.findByText('THEN');
  // A function, so that each call reads the current state, also inside `waitFor`.
  const setup = () => store.getState().screens.nav.TwoFactorAuthentication.twoFAqr;
  expect(setup()?.backupCode).toBeTruthy();
  await press('Close');
  await waitFor(() => expect(setup()).toBeUndefined());
  expect(store.getState().notifications).toMatchObject([{ title: 'Cancelled' }]);
});

/** Goes through the setup until the first code has been entered, but not sent. */
async function setUp() {
  const started = await openApp(show2FA);
  const { world } = started.connection;
  await press('ENABLE');
  await screen.findByText('THEN');
  const { secret = '' } = world.users.get(started.user.id).pendingTwoFactor ?? {};
  // The code depends on the time, so it is computed with the service's clock rather than the
  // device's.
  type('Enter Two-Factor Code', authenticatorCode(secret, world.clock.now()));
  type('Your Password', 'collector');
  return started;
}

test('a setup that arrives after the screen has closed isn’t stored', async () => {
  const { store } = await openApp(show2FA);
  const release = holdNextAnswer('auth/2fa/enable');
  await press('ENABLE');
  await press('Close');
  const state = () => store.getState().screens.nav.TwoFactorAuthentication;
  // Proves that the request is still running after the screen has closed. Closing has reset
  // `lastRequest`, so the late answer no longer matches 'setup' and is discarded.
  expect(state().loading).toBe(1);
  await settle(release);
  // Without this wait, the next check could pass before the answer has been handled.
  await waitFor(() => expect(state().loading).toBe(0));
  expect(state().twoFAqr).toBeUndefined();
});

// Closing removes the setup but leaves `lastRequest` at 'on', so the answer still counts as the
// user's own change. With a request running, closing neither shows a toast nor starts a check.
test('if the user closes the screen while the code is checked, the success screen still opens', async () => {
  const { store } = await setUp();
  const release = holdNextAnswer('auth/2fa/login');
  await press('CONFIRM');
  await press('Close');
  await settle(release);
  await screen.findByText('Two-Factor Authentication Successfully Enabled!');
  expect(store.getState().notifications).toEqual([]);
});

// The columns are the case, the fault for the code request, the number of failing `user/info`
// checks and the expected toast. The first check follows the failed code request, the second
// follows closing. With 1, the second check gets through and decides the outcome; with 2, neither
// does, so the toast can only say "may be on".
test.each([
  ['has taken effect', 'lose', 1, /^$/],
  ['never arrived', 'drop', 1, /^Two Factor Authentication Cancelled.$/],
  ['may have taken effect', 'lose', 2, /may be on. Keep Nuvra/],
  ['may still take effect', 'late', 1, /may be on. Keep Nuvra/],
])('after a code that %s, closing the screen shows the outcome', async (what, kind, failedChecks, toast) => {
  const { connection, store } = await setUp();
  await connection.dev('fault', { path: 'auth/2fa/login', kind, times: 1 });
  await connection.dev('fault', { path: 'user/info', kind: 'drop', times: failedChecks });
  await press('CONFIRM');
  const state = () => store.getState().screens.nav.TwoFactorAuthentication;
  // Closing starts the second check only if `loading` is 0, so the code request and the first
  // check must both have ended.
  await waitFor(() => expect(state()).toMatchObject({ loading: 0, error: expect.any(String) }));
  expect(store.getState().notifications).toEqual([]);
  await press('Close');
  // An empty toast list matches at once in this case, so the success screen is what proves the
  // outcome.
  if (what === 'has taken effect') await screen.findByText('Two-Factor Authentication Successfully Enabled!');
  const toasts = () => store.getState().notifications.map(({ subtitle }) => subtitle);
  await waitFor(() => expect(toasts().join()).toMatch(toast));
});

test('a code is sent, but not stored', async () => {
  const { store } = await setUp();
  // Spying starts after the setup, so the list holds just the keys written from CONFIRM on.
  const setItem = jest.spyOn(storage, 'setItem');
  await press('CONFIRM');
  await screen.findByText('Two-Factor Authentication Successfully Enabled!');
  expect(store.getState().screens.nav.TwoFactorAuthentication.twoFAqr).toBeUndefined();
  expect(setItem.mock.calls.map(([key]) => key)).not.toContain('new:jwt:2fa-code');

  // Going back also closes the setup below.
  await goBack();
  expect(backNavigation.countSteps()).toBe(0);
});

test('the secret is copied without spaces, and a long press copies the backup code', async () => {
  const { connection, user } = await openApp(show2FA);
  await press('ENABLE');
  await screen.findByText('THEN');
  const { secret = '', backupCode = '' } = connection.world.users.get(user.id).pendingTwoFactor ?? {};
  // The screen shows the secret in groups of four, so the test has to press that text: 'ABCDEFGH'
  // becomes 'ABCD EFGH'. The lookahead prevents a space at the end.
  await press(secret.replace(/.{4}(?=.)/g, '$& '));
  await screen.findByText(/secret key copied/);
  await settle(() => fireEvent(screen.getByText(backupCode), 'longPress'));
  await screen.findByText(/^Backup Code copied/);
  expect(jest.mocked(setStringAsync).mock.calls).toEqual([[secret], [backupCode]]);
});

test('on Android, the button opens the authenticator app, or its store page if there is none', async () => {
  await openApp(show2FA);
  jest.replaceProperty(Platform, 'OS', 'android');
  // The first call fails as if no app could open the link, and the second succeeds, so one press
  // leads to two calls.
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('No app')).mockResolvedValue();
  await press('ENABLE');
  await press('Open Authenticator');
  expect(open.mock.calls).toEqual([
    [expect.stringMatching(/^otpauth:.*secret=/)],
    [expect.stringMatching(/^https:.*authenticator/)],
  ]);
});
