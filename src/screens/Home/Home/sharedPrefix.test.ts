/*
 * Checks that three screens react to one another's actions: each request is counted in all three
 * slices, and the rows around the user reach all of them, even though two of the three requests
 * fail.
 */
import { waitFor } from '@testing-library/react-native';
import { createBoard } from '@/screens/Leaderboard/Home/slice';
import { fetchCategoryLeaderboardAroundUser } from '@/screens/Profile/Home/slice';
import { startSignedIn } from '@/testing/startSignedIn';
import { getSpinnerDetails } from './slice';

test('the Home tab, the leaderboard and the own-stats page share a loading counter, which returns to zero', async () => {
  const { connection, store, user } = await startSignedIn();
  // Reads the store anew at each call, so that `waitFor` sees the counters change.
  const three = () => {
    const { home, leaderboard, profile } = store.getState().screens;
    return [home.Home, leaderboard.Home, profile.Home] as const;
  };
  const counts = () => three().map(({ loading }) => loading);

  // One request is lost, one is refused, and one succeeds.
  await connection.dev('fault', { path: 'spinner', kind: 'drop' });
  await connection.dev('fault', { path: `leaderboards/categories/2/users/${user.id}`, error: 'Not today.' });
  store.dispatch(getSpinnerDetails());
  store.dispatch(createBoard({ category: 2 }).fetchAroundUser());
  store.dispatch(fetchCategoryLeaderboardAroundUser());
  // Three requests seen by three slices give 3 in each; separate counters would give 1 in each.
  expect(counts()).toEqual([3, 3, 3]);
  await waitFor(() => expect(counts()).toEqual([0, 0, 0]));

  const [home, leaderboard, ownStats] = three();
  // Copies the rows because `sort` works in place. Ascending ranks match `Object.values`, which
  // lists integer keys in ascending order.
  const rows = [...(leaderboard.categoryLeaderboardAroundUser ?? [])].sort(
    (one, other) => one.rank - other.rank,
  );
  expect(rows.map((row) => row.user.id)).toContain(user.id);
  for (const { categoryLeaderboardAroundUser } of [home, ownStats])
    expect(Object.values(categoryLeaderboardAroundUser ?? {})).toEqual(rows);
});
