import { screen, waitFor } from '@testing-library/react-native';
import { setSeason } from '@/core/app/operations';
import { MAIN_TABS } from '@/core/roots/tabs';
import { selectTab } from '@/navigation/navigator';
import { openPhysicalLeaderboard, viewCollectionGroup } from '@/routes/collection';
import { openApp, press, settle } from '@/testing/openApp';
import { physicalLeaderboard, readBoard } from './slice';

test('the board grows page by page, a failed page comes again, and another season has its own', async () => {
  const { connection, store, user } = await openApp(openPhysicalLeaderboard);
  const list = () => physicalLeaderboard.read(store.getState());
  const ranks = () => list().items?.map(({ rank }) => rank);
  await waitFor(() => expect(ranks()).toHaveLength(20));

  await connection.dev('fault', { path: 'leaderboards/categories/1', kind: 'drop', times: 1 });
  await settle(() => store.dispatch(physicalLeaderboard.loadMore()));
  await waitFor(() => expect(list().failed).toBe('more'));
  await settle(() => store.dispatch(physicalLeaderboard.loadMore()));
  await waitFor(() => expect(ranks()).toEqual(Array.from({ length: 40 }, (_, place) => place + 1)));

  // Nobody holds anything of this season, until the user does.
  await settle(() => store.dispatch(setSeason('2018')));
  await screen.findByText('No data available.');
  expect(readBoard(store.getState()).own).toBeNull();
  await settle(() => store.dispatch(setSeason('2019')));
  await waitFor(() => expect(ranks()).toHaveLength(20));
  expect(readBoard(store.getState()).own?.user.id).toBe(user.id);
});

test('the summary tells where the user stands, and that it could not find out', async () => {
  const { connection, store } = await openApp(() => {
    selectTab(MAIN_TABS, 'LibraryTab');
    viewCollectionGroup({ type: 'Physical' });
  });
  await press('RANK');
  await screen.findByRole('heading', { name: 'Physical Leaderboard' });
  await press('Close');

  await connection.dev('fault', { path: 'leaderboards/*' });
  await settle(() => store.dispatch(setSeason('2020')));
  await screen.findByText('This could not be loaded.');
});
