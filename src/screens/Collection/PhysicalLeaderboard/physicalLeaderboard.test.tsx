/*
 * Drives the real screens against the test service to check paging, retries and the user's own
 * standing. The tests inject request faults or change the service's data, then wait for the store
 * or the screen to follow. Changes go through `settle`, and what arrives later is awaited with
 * `waitFor` or the `find` queries.
 */
import { screen, waitFor, within } from '@testing-library/react-native';
import { setSeason } from '@/core/app/operations';
import { MAIN_TABS } from '@/core/roots/tabs';
import { userItemsChanged } from '@/data/queryHooks';
import { selectTab } from '@/navigation/navigator';
import { openPhysicalLeaderboard, viewCollectionGroup } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';
import { physicalLeaderboard } from './slice';

test('the leaderboard loads page by page, a failed page can be retried, and each season has its own', async () => {
  const { connection, store, user } = await openApp(openPhysicalLeaderboard);
  const list = () => physicalLeaderboard.read(store.getState());
  const ranks = () => list().items?.map(({ rank }) => rank);
  await waitFor(() => expect(ranks()).toHaveLength(20));

  // Fails a single request. The first `loadMore` uses the fault up, so the second one gets through
  // without clearing anything.
  await connection.dev('fault', { path: 'leaderboards/categories/1', kind: 'drop', times: 1 });
  await settle(() => store.dispatch(physicalLeaderboard.loadMore()));
  await waitFor(() => expect(list().failed).toBe('more'));
  await settle(() => store.dispatch(physicalLeaderboard.loadMore()));
  // Ranks 1 to 40 in order show that the retry fetched the missing second page of 20: no rank is
  // skipped and none appears twice.
  await waitFor(() => expect(ranks()).toEqual(Array.from({ length: 40 }, (_, index) => index + 1)));

  // No one owns physical items of this season.
  await settle(() => store.dispatch(setSeason('2018')));
  await screen.findByText('No data available.');
  // The user's own row must be gone as well, not left over from the season before.
  expect(screen.queryByText(user.username)).toBeNull();
  await settle(() => store.dispatch(setSeason('2019')));
  await screen.findByText(user.username);
});

test('a leaderboard that failed to load can be retried, including the user’s own row', async () => {
  const { connection, store, user } = await openApp(openPhysicalLeaderboard);
  // Without `times`, the fault lasts until it is cleared. The pattern covers the list and the
  // user's own standing, so both have to be retried.
  await connection.dev('fault', { path: 'leaderboards/*' });
  await settle(() => store.dispatch(setSeason('2019')));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  // Finds all matches, because the name can stand both in the own row and in the list.
  await screen.findAllByText(user.username);
  // Not one error text may remain, so a retry that reloaded just one of the two parts would fail
  // here.
  await waitFor(() => expect(screen.queryByText('We couldn’t load this.')).toBeNull());
});

/**
 * Opens the group whose page holds the summary.
 */
const openGroup = () =>
  openApp(() => {
    selectTab(MAIN_TABS, 'LibraryTab');
    viewCollectionGroup({ type: 'Physical' });
  });

test('the summary updates with the user’s items, and opens the leaderboard', async () => {
  const { connection, store, user } = await openGroup();
  const { catalogue, items } = connection.world;
  // The set must be physical and belong to the category and season on show; otherwise the new
  // cards wouldn't count. The catalogue has the season as a string, hence the conversion.
  const boxedSet = catalogue.collections.find(
    ({ collection, categoryId, season }) =>
      collection.physical && categoryId === 1 && season === String(store.getState().app.season),
  );
  const summary = await screen.findByRole('button', { name: /RANK/ });
  // Makes sure that 12 isn't there beforehand, so that finding it later proves an update.
  expect(within(summary).queryByText('12')).toBeNull();
  for (let copy = 0; copy < 12; copy++) items.mintCard(boxedSet?.cardTemplateIds[0] ?? 0, user.id);
  // The cards were minted directly in the service, which the app can't notice by itself. This call
  // tells it that the user's items have changed.
  await settle(userItemsChanged);
  await within(summary).findByText('12');

  await press('RANK');
  await screen.findByRole('heading', { name: 'Physical Leaderboard' });
});

test('the summary says so if the user’s rank failed to load', async () => {
  const { connection, store } = await openGroup();
  await screen.findByText('RANK');
  await connection.dev('fault', { path: 'leaderboards/*' });
  // The rank of the first season has already loaded. Another season forces a new request, which
  // then meets the fault.
  await settle(() => store.dispatch(setSeason('2020')));
  await screen.findByText('We couldn’t load this.');
});
