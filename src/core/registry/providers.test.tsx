/*
 * Checks that a screen that crashes while rendering leaves the user a way out, both on an overlay
 * and on a pushed screen. The test opens the app, then registers `Fragile` under two existing
 * screen ids. `Fragile` throws for as long as `isBroken` is true.
 */
import { screen } from '@testing-library/react-native';
import { addNotification } from '@/core/toasts/slice';
import { registerScreens } from '@/navigation/navigator';
import { overlays } from '@/navigation/overlays';
import { openLanguagePicker } from '@/routes/nav';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { Text } from '@/theme/Text';
import { providers } from './providers';

let isBroken = true;

function Fragile() {
  if (isBroken) throw new Error('A response was malformed');
  return <Text>All is well</Text>;
}

test('when a screen crashes, the user can retry or go back', async () => {
  // React reports caught render errors through `console.error`, which would clutter the test
  // output.
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { store } = await openApp(() => undefined);
  const load = async () => ({ default: Fragile });
  registerScreens(
    [
      { id: 'nuvra.nav.screens.SelectLanguage', load },
      { id: 'nuvra.nav.screens.Notifications', load },
    ],
    providers(store),
  );

  await settle(() => store.dispatch(addNotification({ title: 'Sold' })));
  await press('GO BACK');
  expect(overlays.get()).toEqual([]);

  await settle(openLanguagePicker);
  await press('GO BACK');
  expect(shownScreen().name).toBe('nuvra.home.screens.home');

  await settle(openLanguagePicker);
  // Must come before the press, because retrying renders `Fragile` again at once.
  isBroken = false;
  await press('TRY AGAIN');
  expect(screen.getByText('All is well')).toBeTruthy();
  report.mockRestore();
});
