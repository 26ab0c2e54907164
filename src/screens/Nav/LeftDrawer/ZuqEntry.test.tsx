/*
 * Presses the drawer's Zuq ID button against a test connection and checks where the user ends up
 * or which toast appears. The table test holds back the `oauth/url` answer, so that the menu can
 * be left open or closed before the URL arrives.
 */
import { waitFor } from '@testing-library/react-native';
import { setDrawerOpen } from '@/navigation/navigator';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

test.each([
  ['stays in the menu', 'nuvra.screens.Auth.ZuqWebView', () => undefined],
  ['closes the menu', 'nuvra.home.screens.home', () => setDrawerOpen(false)],
])('a user who %s while the provider’s URL is loading sees %s', async (_, name, goOn) => {
  const { connection, store } = await openApp(() => setDrawerOpen(true));
  const release = holdNextAnswer('oauth/url');
  await press('Connect Zuq ID');
  await waitFor(() => expect(connection.calls.join()).toContain('oauth/url'));
  await settle(goOn);
  release();
  await waitFor(() => expect(store.getState().screens.auth.Welcome.zuqLoading).toBe(false));
  // An unwanted screen could still open after loading has ended, so give it time before checking
  // the name.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await waitFor(() => expect(shownScreen().name).toBe(name));
});

test('if the service refuses, a toast says that linking failed', async () => {
  const { connection, toasts } = await openApp(() => setDrawerOpen(true));
  await connection.dev('fault', { path: 'oauth/url', error: 'Not now.' });
  await press('Connect Zuq ID');
  await waitFor(() => expect(toasts()).toEqual(['Failed to link Zuq ID: Not now.']));
});
