/*
 * Runs the category switch inside the whole app: one test follows a selection through to the tabs
 * and the store, the other makes loading fail and tries both ways out.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { openCategorySwitch } from '@/routes/nav';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

const HOME = 'nuvra.home.screens.home';

test('a selected category becomes the current one, with its own tabs', async () => {
  const { store } = await openApp(openCategorySwitch);
  // The tab bar may count as hidden while the switch is open, so hidden elements are included.
  expect(screen.getByTestId('PLAY_TAB_BAR_BUTTON', { includeHiddenElements: true })).toBeTruthy();
  await press('Streamers');
  await waitFor(() => expect(shownScreen().name).toBe(HOME));
  expect(screen.getByTestId('PACKS_TAB_BAR_BUTTON')).toBeTruthy();
  // Including hidden elements proves that the tab is gone, not merely covered.
  expect(screen.queryByTestId('PLAY_TAB_BAR_BUTTON', { includeHiddenElements: true })).toBeNull();
  await waitFor(() => expect(store.getState().app.category).toBe(2));
});

test('if the categories can’t be loaded, the user can go back or try again', async () => {
  const { connection } = await openApp(() => undefined);
  const openWithout = async () => {
    // The fault is set before the switch opens, so that its loading runs into it.
    await connection.dev('fault', { path: 'categories', kind: 'refuse', times: 2 });
    await settle(openCategorySwitch);
  };
  await openWithout();
  await press('GO BACK');
  expect(shownScreen().name).toBe(HOME);

  await openWithout();
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'Streamers' });
});
