/*
 * Runs the leaderboard screens against the test service and checks what the store keeps and what
 * the user sees. The tests cover several boards open at once, a failed list, an answer that comes
 * too late, and recovery from an outage. Most of them hold or drop a particular request before
 * opening the board, because it is sent as soon as the board mounts.
 */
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

test('each leaderboard keeps its rows and its page while others open and close above it', async () => {
  const { connection, store, user } = await openApp(() => openCategoryLeaderboard('regional'));
  const boards = () =>
    Object.entries(store.getState().screens.leaderboard.Home.boards).map(([name, { entries, own }]) => [
      name.trim(),
      entries.items?.length,
      own?.user.id,
    ]);
  // The name joins URL, season and country with spaces. Here the season is undefined and joins as
  // an empty string, which leaves two spaces before "de". Spaces at the end are trimmed in
  // `boards`, but not in the store's keys.
  const regional = ['leaderboards/categories/1  de', 20, user.id];
  await waitFor(() => expect(boards()).toEqual([regional]));

  // Responses that arrive while another leaderboard is open still belong to the one that requested them.
  await settle(() => openSeasonLeaderboard('2021', 'Season 2021'));
  await settle(() => openCollectionLeaderboard(1));
  await waitFor(() =>
    expect(boards()).toEqual([
      regional,
      ['leaderboards/categories/1 2021', 20, user.id],
      ['leaderboards/collections/1', expect.any(Number), user.id],
    ]),
  );
  // The service sends the rows in any order.
  const { items = [] } =
    store.getState().screens.leaderboard.Home.boards['leaderboards/collections/1  ']?.entries ?? {};
  // Ranks have to run 1, 2, 3 and so on without gaps, which holds only if the rows were sorted by
  // rank before they were stored.
  expect(items.map(({ rank }) => rank)).toEqual(items.map((_, index) => index + 1));
  const country = connection.world.users.all().filter((one) => one.country === 'de').length;
  // The regional board has to be longer than two pages of 20, so that its 20 rows above are one
  // page and not the whole board.
  expect(country).toBeGreaterThan(40);
});

test('a row opens its user, the user’s own row is always visible, and a failed leaderboard can be retried', async () => {
  // Opens no leaderboard yet: the fault has to be in place before the first request.
  const { connection, user } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'leaderboards/*', kind: 'drop' });
  await settle(() => openCategoryLeaderboard('global'));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  // The user's own row is shown both in the list and below it.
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

test('rows around the user that arrive after a switch to another category are dropped', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  // Holds the answer for category 1 until `respond` is called, by which time category 2 is
  // current.
  const respond = holdNextAnswer(`leaderboards/categories/1/users/${user.id}`);
  await settle(() => openCategoryLeaderboard('global'));
  await settle(() => store.dispatch(setCategory(2)));

  // Gets the expected rows directly from the service, independently of what the app has stored.
  const me = await signIn(connection.service);
  const { data } = await me.get<LeaderboardListEntry[]>(`leaderboards/categories/2/users/${user.id}`);
  const shown = () => store.getState().screens.profile.Home.categoryLeaderboardAroundUser ?? {};
  // Without a comparator, `sort` compares numbers as text, so 10 comes before 9. That does no harm
  // here, as both sides are sorted the same way and just need to match.
  const scores = (rows: LeaderboardListEntry[]) => rows.map(({ score }) => score).sort();
  await waitFor(() => expect(scores(Object.values(shown()))).toEqual(scores(data)));
  await settle(respond);
  // Gives the late answer time to reach the store. Without the pause, the last check could pass
  // before the answer had been handled.
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(scores(Object.values(shown()))).toEqual(scores(data));
});

test('the user’s own row loads when the service is back after an outage', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  // Drops just the request for the rows around the user, so the list itself still loads.
  const own = { path: `leaderboards/categories/1/users/${user.id}`, kind: 'drop' };
  await connection.dev('fault', own);
  await settle(() => openCategoryLeaderboard('global'));
  const rows = () => screen.queryAllByRole('button', { name: new RegExp(user.username) }).length;
  // A row of another user shows that the list is there, so the count below includes the user's row
  // if it is on the first page.
  await screen.findByRole('button', { name: /rival/ });
  const before = rows();
  await connection.dev('clear-faults');
  await settle(() => store.dispatch(refetchAfterOutage()));
  // Compared with the earlier count, since the list may or may not contain the user. If it does,
  // the count goes from 1 to 2, otherwise from 0 to 1.
  await waitFor(() => expect(rows()).toBe(before + 1));
});
