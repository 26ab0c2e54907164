import { signIn } from '@service/testClient';
import { screen, waitFor } from '@testing-library/react-native';
import { setCategory } from '@/core/app/operations';
import { refetchAfterOutage } from '@/core/liveEvents/refetchAfterOutage';
import type { LeaderboardListEntry } from '@/data/records';
import {
  openCategoryLeaderboard,
  openCollectionLeaderboard,
  openSeasonLeaderboard,
} from '@/routes/leaderboard';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';

test('each board keeps its own rows and page, whatever opens and closes above it', async () => {
  const { connection, store, user } = await openApp(() => openCategoryLeaderboard('regional'));
  const boards = () =>
    Object.entries(store.getState().screens.leaderboard.Home.boards).map(([name, { entries, own }]) => [
      name.trim(),
      entries.items?.length,
      own?.user.id,
    ]);
  const regional = ['leaderboards/categories/1  de', 20, user.id];
  await waitFor(() => expect(boards()).toEqual([regional]));

  // The answer for a board that has been closed meanwhile belongs to that one alone.
  await settle(() => openSeasonLeaderboard('2021', 'Season 2021'));
  await settle(() => openCollectionLeaderboard(1));
  await waitFor(() =>
    expect(boards()).toEqual([
      regional,
      ['leaderboards/categories/1 2021', 20, user.id],
      ['leaderboards/collections/1', expect.any(Number), user.id],
    ]),
  );
  // Its rows come in any order.
  const { items = [] } =
    store.getState().screens.leaderboard.Home.boards['leaderboards/collections/1  ']?.entries ?? {};
  expect(items.map(({ rank }) => rank)).toEqual(items.map((_, place) => place + 1));
  const country = connection.world.users.all().filter((one) => one.country === 'de').length;
  expect(country).toBeGreaterThan(40);
});

test('a row leads to its user, the own one stays in sight, and a failed board comes again', async () => {
  const { connection, user } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'leaderboards/*', kind: 'drop' });
  await settle(() => openCategoryLeaderboard('global'));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  // In the list and under it.
  await waitFor(() =>
    expect(screen.getAllByRole('button', { name: new RegExp(user.username) })).toHaveLength(2),
  );
  await press(/rival/);
  const rival = connection.world.users.named('rival');
  expect(shownScreen()).toMatchObject({
    name: 'nuvra.profile.screens.UserProfile',
    props: { userId: rival.id },
  });
});

test('the rows around the user that come late, from the category before, are dropped', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  const answer = holdNextAnswer(`leaderboards/categories/1/users/${user.id}`);
  await settle(() => openCategoryLeaderboard('global'));
  await settle(() => store.dispatch(setCategory(2)));

  const me = await signIn(connection.service);
  const { data } = await me.get<LeaderboardListEntry[]>(`leaderboards/categories/2/users/${user.id}`);
  const shown = () => store.getState().screens.profile.Home.categoryLeaderboardAroundUser ?? {};
  const scores = (rows: LeaderboardListEntry[]) => rows.map(({ score }) => score).sort();
  await waitFor(() => expect(scores(Object.values(shown()))).toEqual(scores(data)));
  await settle(answer);
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(scores(Object.values(shown()))).toEqual(scores(data));
});

test('the own row that could not be read comes when the service is back', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  const own = { path: `leaderboards/categories/1/users/${user.id}`, kind: 'drop' };
  await connection.dev('fault', own);
  await settle(() => openCategoryLeaderboard('global'));
  const rows = () => screen.queryAllByRole('button', { name: new RegExp(user.username) }).length;
  await screen.findByRole('button', { name: /rival/ });
  const before = rows();
  await connection.dev('clear-faults');
  await settle(() => store.dispatch(refetchAfterOutage()));
  await waitFor(() => expect(rows()).toBe(before + 1));
});
