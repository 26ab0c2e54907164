/*
 * Checks what crash reports reveal, with the Sentry functions as mocks: request URLs lose their
 * queries and personal parts, and the user is named only while signed in. The last test opens the
 * whole app, since the user and the screen come from its state and navigation.
 */
import { addBreadcrumb, captureException, init, setUser } from '@sentry/react-native';
import { waitFor } from '@testing-library/react-native';
import { logout } from '@/core/session/operations';
import { showTransactions } from '@/routes/nav';
import { openApp, settle } from '@/testing/openApp';
import { crashReports } from './crashReports';

// Without an address for reports, errors are only logged. The other settings stay real.
jest.mock('./config', () => ({
  ...jest.requireActual('./config'),
  CRASH_REPORTS_DSN: 'https://reports.test/1',
}));

test('the native part on iPhones doesn’t record URLs', async () => {
  crashReports.start();
  // `init` may be called only after `start` has returned, so wait for it.
  await waitFor(() =>
    expect(init).toHaveBeenCalledWith(expect.objectContaining({ enableNetworkBreadcrumbs: false })),
  );
});

// Queries are dropped, and codes, email addresses and tokens in the path become "…". The last case
// has no token, so its path stays whole.
test.each([
  ['user/funds?', 'user/funds'],
  ['users/search?username=rival', 'users/search'],
  ['qr-codes/claim/ABC-123?', 'qr-codes/claim/…'],
  ['auth/check-email/mina%40home.test?', 'auth/check-email/…'],
  ['user/push-token/ios/f0a1:b2?', 'user/push-token/ios/…'],
  ['user/push-token?', 'user/push-token'],
])('a request to "%s" is reported as "%s"', async (sent, reported) => {
  crashReports.start();
  await waitFor(() => expect(init).toHaveBeenCalled());
  // Takes the hook from the options passed to `init` and calls it directly, as Sentry would for
  // each breadcrumb.
  const { beforeBreadcrumb } = jest.mocked(init).mock.lastCall?.[0] ?? {};
  const api = 'https://api.test/api/v1/';
  expect(beforeBreadcrumb?.({ data: { url: api + sent, method: 'GET' } })).toEqual({
    data: { url: api + reported, method: 'GET' },
  });
});

test('reports name the user and the screen, but no user after sign-out', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  crashReports.start();
  const { store, user } = await openApp(showTransactions);
  const { email, username } = user;
  await waitFor(() => expect(setUser).toHaveBeenLastCalledWith({ id: String(user.id), email, username }));
  expect(addBreadcrumb).toHaveBeenLastCalledWith({
    category: 'navigation',
    message: 'nuvra.nav.screens.Transactions',
  });
  const failure = new Error('Out of coins');
  await settle(() => crashReports.report(failure));
  expect(captureException).toHaveBeenCalledWith(failure);

  await settle(() => store.dispatch(logout()));
  // `null` makes Sentry forget the user, so later reports carry no name.
  await waitFor(() => expect(setUser).toHaveBeenLastCalledWith(null));
});
