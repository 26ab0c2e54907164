/*
 * Checks the bar around a tab's first screen: the screen waits for the categories, while the bar
 * and the offline banner are there without them. Most tests render `Root`, a small screen inside
 * the bar, with a signed-in store, and make the test service fail through `connection`. The test
 * about a category that is no longer listed opens the whole app, because it also looks at the
 * tabs.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { setStoreCategory } from '@/core/app/operations';
import { setUserFunds } from '@/core/session/slice';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import * as network from '@/platform/network';
import { storage } from '@/platform/storage';
import { openApp, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import { withAppSubHeader } from '../withAppSubHeader';

let connection: Connection;
let store: AppStore;

/**
 * Counts how often the screen is mounted, as opposed to rendered. It is cleared before each test.
 */
const mounted = jest.fn();
const Root = withAppSubHeader(function Root({ season }: { season: string }) {
  useEffect(mounted, []);
  // This value makes rendering fail, for the test of the error view.
  if (season === 'odd') throw new Error('An answer was malformed');
  return <Text>{season}</Text>;
});

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedIn());
});

test('a tab’s first screen shows once its category has loaded, and stays when the token is renewed', async () => {
  renderScreen(<Root season="2022" />, store);
  // Nothing has been awaited yet, so the categories can't have arrived.
  expect(screen.queryByText('2022')).toBeNull();
  expect(await screen.findByText('2022')).toBeTruthy();
  await act(async () =>
    store.dispatch(setUserFunds({ usd: 1050, deruduvi: 0, silvercoins: 0, craftingcoins: 0 })),
  );
  expect(screen.getByText('$1,050')).toBeTruthy();

  // The next request for the categories will fail. The screen has to survive that, since it
  // already has categories to show.
  await connection.dev('fault', { path: 'categories' });
  await act(async () => void queryClient.setQueryData(['jwt'], 'another token'));
  // The second call proves that the new token did cause a request. Otherwise, the checks below
  // would pass without testing anything.
  await waitFor(() => expect(connection.calls.filter((call) => call.includes('categories'))).toHaveLength(2));
  expect(screen.getByText('2022')).toBeTruthy();
  // A second mount would mean that the screen was taken away in between and lost its state.
  expect(mounted).toHaveBeenCalledTimes(1);
});

test('if the service no longer lists the current category, the app switches to the first one and its tabs', async () => {
  ({ store } = await openApp());
  expect(screen.getByTestId('PLAY_TAB_BAR_BUTTON')).toBeTruthy();
  // The service doesn't list category 77, so the app has to fall back to the first one, which is 4
  // here.
  await settle(() => store.dispatch(setStoreCategory(77)));
  await waitFor(() => expect(store.getState().app.category).toBe(4));
  expect(screen.queryByTestId('PLAY_TAB_BAR_BUTTON')).toBeNull();
  // The replacement is saved too, as a string, and not just kept in the store.
  expect(await storage.getItem('category')).toBe('4');
  expect(await screen.findByRole('button', { name: /switch category/ })).toBeTruthy();
});

test('if the categories can’t be loaded, the bar stays, and trying again also reloads the balance', async () => {
  await connection.dev('fault', { path: 'categories', times: 2 });
  renderScreen(<Root season="2022" />, store);
  const tryAgain = await screen.findByText('TRY AGAIN');
  expect(screen.getByRole('button', { name: 'Menu' })).toBeTruthy();
  // Changes the balance at the service only. The bar can show $12 only if trying again also
  // requests the balance.
  connection.world.funds.of(store.getState().auth.user?.id ?? 0).usd = 12;
  fireEvent.press(tryAgain);
  expect(await screen.findByText('2022')).toBeTruthy();
  expect(await screen.findByText('$12')).toBeTruthy();
});

test('if the first screen of a tab can’t be rendered, the bar stays and the user can try again', async () => {
  // React reports errors from rendering to the console, which would clutter the output of a test
  // that causes one on purpose.
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  renderScreen(<Root season="odd" />, store);
  await screen.findByText('TRY AGAIN');
  expect(screen.getByRole('button', { name: 'Menu' })).toBeTruthy();
  report.mockRestore();
});

test('without a connection, the banner shows even before the first screen of a tab', () => {
  // Replaces the hook, so the app believes it is offline although the test service still answers.
  jest.spyOn(network, 'useIsOnline').mockReturnValue(false);
  renderScreen(<Root season="2022" />, store);
  // Checked right after the first render, so the banner can't depend on any answer.
  expect(screen.getByText('No Internet Connection Detected')).toBeTruthy();
  expect(screen.queryByText('2022')).toBeNull();
});
