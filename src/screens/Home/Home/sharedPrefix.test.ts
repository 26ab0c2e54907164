import { waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { saveLoginJWT } from '@/core/session/operations';
import { secondsToUtcDate } from '@/platform/dates';
import { fetchCategoryLeaderboardAroundUser as fetchForLeaderboard } from '@/screens/Leaderboard/Home/slice';
import { fetchCategoryLeaderboardAroundUser as fetchForOwnStats } from '@/screens/Profile/Home/slice';
import { sections } from '@/screens/sections';
import { startService } from '@/testing/startService';
import { getSpinnerDetails } from './slice';

test('the Home tab, the leaderboard and the own stats count together, and end at nothing', async () => {
  const service = startService();
  const store = buildScreenRegistry(sections);
  const session = await service.signIn();
  store.dispatch(saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }));
  const three = () => {
    const { home, leaderboard, profile } = store.getState().screens;
    return [home.Home, leaderboard.Home, profile.Home] as const;
  };
  const counts = () => three().map(({ loading }) => loading);

  // One answer of each kind: what was asked for, a refusal, and none at all.
  const { user } = session;
  await service.dev('fault', { path: 'spinner', kind: 'drop' });
  await service.dev('fault', { path: `leaderboards/categories/2/users/${user.id}`, error: 'Not today.' });
  store.dispatch(getSpinnerDetails());
  store.dispatch(fetchForLeaderboard({ category: 2, user }));
  store.dispatch(fetchForOwnStats({ category: 1, user }));
  expect(counts()).toEqual([3, 3, 3]);
  await waitFor(() => expect(counts()).toEqual([0, 0, 0]));

  const [home, leaderboard, ownStats] = three();
  const rows = leaderboard.categoryLeaderboardAroundUser ?? [];
  expect(rows.map((row) => row.user.id)).toContain(user.id);
  for (const { categoryLeaderboardAroundUser } of [home, ownStats])
    expect(Object.values(categoryLeaderboardAroundUser)).toEqual(rows);
});
