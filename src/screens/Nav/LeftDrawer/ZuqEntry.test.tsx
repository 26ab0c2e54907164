import { waitFor } from '@testing-library/react-native';
import { setDrawerOpen } from '@/navigation/navigator';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

test.each([
  ['stays', 'nuvra.screens.Auth.ZuqWebView', () => undefined],
  ['has closed the menu', 'nuvra.home.screens.home', () => setDrawerOpen(false)],
])('who %s while the provider’s page is asked for sees %s', async (_, name, goOn) => {
  const { connection, store } = await openApp(() => setDrawerOpen(true));
  const answer = holdNextAnswer('oauth/url');
  await press('Connect Zuq ID');
  await waitFor(() => expect(connection.calls.join()).toContain('oauth/url'));
  await settle(goOn);
  answer();
  await waitFor(() => expect(store.getState().screens.auth.Welcome.zuqLoading).toBe(false));
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await waitFor(() => expect(shownScreen().name).toBe(name));
});
