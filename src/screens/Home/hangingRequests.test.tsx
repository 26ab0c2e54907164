/*
 * Checks that one request that gets no answer can't keep Home empty or outdated. Each test runs
 * once with the token refresh hanging and once with a data request hanging, because other requests
 * may have to wait for a new token. The first test covers startup, the second the return from the
 * background.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { expireToken } from '@/core/session/slice';
import { liveSocket } from '@/platform/liveSocket';
import { storage } from '@/platform/storage';
import { SECOND } from '@/platform/time';
import { Root } from '@/start';
import { stopTheClock } from '@/testing/clock';
import { holdNextCall } from '@/testing/holdNextAnswer';
import { mockAppState } from '@/testing/mockAppState';
import { openApp, settle } from '@/testing/openApp';
import { startSignedOut } from '@/testing/startSignedOut';

stopTheClock();
// Otherwise a socket opened by one test could still be connected during the next.
afterEach(() => liveSocket.close());

const LIMIT = { timeout: 15 * SECOND };

test.each(['auth/refresh-jwt', 'categories'])(
  'if the request for "%s" hangs at startup, Home still has its content within 15 seconds',
  async (path) => {
    const { connection } = await startSignedOut();
    const { user } = await connection.signIn();
    // Stored before the first render, so that the app starts with a user from an earlier session
    // instead of signed out.
    await storage.setItem('new:user', JSON.stringify(user));
    holdNextCall(path);
    render(<Root />);
    await waitFor(() => {
      expect(screen.getByText('MY LEADERBOARDS')).toBeVisible();
      expect(screen.getByText('First purchase')).toBeVisible();
      expect(screen.queryByRole('progressbar')).toBeNull();
    }, LIMIT);
  },
);

test.each(['auth/refresh-jwt', 'user/funds'])(
  'if the token has expired when the app returns to the foreground, and "%s" hangs, Home is up to date within 15 seconds',
  async (path) => {
    const change = mockAppState();
    const { connection, store, user } = await openApp();
    await screen.findByText('First purchase');
    // Changed in the service alone: the app can't show $12 until it has fetched the funds again.
    connection.world.funds.of(user.id).usd = 12;
    store.dispatch(expireToken());
    await settle(() => jest.advanceTimersByTimeAsync(SECOND));
    holdNextCall(path);
    await change('background', 'active');
    // Proves that the wait below sees a new answer, not an amount that was on screen already.
    expect(screen.queryByText('$12')).toBeNull();
    await waitFor(() => screen.getByText('$12'), LIMIT);
  },
);
