import { screen, waitFor } from '@testing-library/react-native';
import { setCategory } from '@/core/app/operations';
import { SET_SETTINGS } from '@/core/app/slice';
import { SET_USER } from '@/core/session/slice';
import type { AppSettings, LeaderboardListEntry } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { HOME_ROOT } from '@/routes/home';
import { openOwnStats, openUserProfile } from '@/routes/profile';
import { openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { overallFigures } from './OverallStats';
import { excerptOf, ownRow } from './ownRow';

const entry = (fields: Partial<LeaderboardListEntry>) =>
  ({ rank: 1, score: 0, cardCount: 0, entityCount: 0, totalEntities: 0, ...fields }) as LeaderboardListEntry;

test.each<[Partial<LeaderboardListEntry> | undefined, string]>([
  [undefined, '- - - -'],
  [{ totalEntities: 0 }, '1 - - -'],
  [{ rank: 7, score: 1250, cardCount: 1380, entityCount: 1, totalEntities: 3 }, '7 33% 1,380 12k'],
  [{ score: 125_000, cardCount: 2_000_000, totalEntities: 5 }, '1 0% 2m 1.3m'],
])('the stats for the leaderboard entry %j read "%s"', (fields, text) => {
  const { rank, progress, items, score } = overallFigures(fields && entry(fields));
  expect([rank, progress, items, score].join(' ')).toBe(text);
});

test.each([
  [10, [1, 2]],
  [30, [2, 3, 4]],
  [50, [4, 5]],
  [99, [1]],
])('the excerpt for user %d has the ranks %j', (userId, ranks) => {
  const rows = Object.fromEntries(
    [1, 2, 3, 4, 5].map((rank) => [rank, entry({ rank, user: { id: 10 * rank } as never })]),
  );
  expect(excerptOf(rows, userId).map(({ rank }) => rank)).toEqual(ranks);
});

test('if the stats can’t be loaded, the user can try again', async () => {
  const { connection, user } = await openApp(() => undefined);
  const path = `leaderboards/categories/1/users/${user.id}`;
  await connection.dev('fault', { path, kind: 'drop' });
  await settle(() => openOwnStats(HOME_ROOT));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('My Overall Stats');
  await waitFor(() => expect(screen.queryByText('We couldn’t load this.')).toBeNull());

  await press(/VAVEZIV/i);
  expect(shownScreen()).toMatchObject({ props: { season: 'Zaruvavi Vaveziv' } });
  await screen.findByRole('heading', { name: 'Zaruvavi Vaveziv Leaderboard' });
});

test('the season leaderboards and the regional one can be retried separately', async () => {
  const { connection } = await openApp(() => undefined);
  const { fetch: send } = transport;
  setTransport(async (input, init) => {
    if (/[?&](season|country)=/.test(String(input))) throw new TypeError('Network request failed');
    return send(input, init);
  });
  await settle(() => openOwnStats(HOME_ROOT));
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'TRY AGAIN' })).toHaveLength(2));
  setTransport(send);
  connection.calls.length = 0;
  await press('TRY AGAIN', 0);
  await waitFor(() => expect(screen.getAllByRole('button', { name: 'TRY AGAIN' })).toHaveLength(1));
  expect(connection.calls.filter((call) => !call.includes('season='))).toEqual([]);
  skipCooldown();
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'VIEW REGIONAL LEADERBOARD' });
  expect(screen.queryByText('We couldn’t load this.')).toBeNull();
});

test('after a category switch, the new category’s stats load, and those of its seasons once they are known', async () => {
  const { connection, store, user } = await openApp(() => openOwnStats(HOME_ROOT));
  await screen.findByText('My Overall Stats');
  await settle(() => store.dispatch(setCategory(2)));
  await screen.findByText('My Overall Stats');
  const { seasons } = store.getState().app.settings;
  await waitFor(() =>
    expect(Object.keys(store.getState().screens.profile.Home.categoryLeaderboards)).toEqual(
      expect.arrayContaining(seasons ?? ['none']),
    ),
  );
  expect(connection.calls.some((call) => call.includes(`leaderboards/categories/2/users/${user.id}`))).toBe(
    true,
  );
  expect(screen.queryByText('We couldn’t load this.')).toBeNull();
});

test('the stats are refetched when the user returns from a profile, where they may have bought something', async () => {
  const { connection, store, user } = await openApp(() => openOwnStats(HOME_ROOT));
  await screen.findByText('My Overall Stats');
  const rows = store.getState().screens.profile.Home.categoryLeaderboardAroundUser;
  const count = ownRow(rows, user.id)?.cardCount ?? 0;
  screen.getByText(count.toLocaleString());

  const { users, items, catalogue } = connection.world;
  await settle(() => openUserProfile(users.named('rival').id));
  const bought = items.cards
    .of(user.id)
    .find(({ cardTemplateId }) => catalogue.cardTemplate(cardTemplateId).categoryId === 1);
  items.mintCard(bought?.cardTemplateId ?? 0, user.id);
  await press('Close');
  await screen.findByText((count + 1).toLocaleString());
});

test('if the settings contain no seasons, the other leaderboards still show', async () => {
  const { store } = await openApp(() => undefined);
  const { seasons: _, ...settings } = store.getState().app.settings;
  await settle(() => store.dispatch(SET_SETTINGS(settings as AppSettings)));
  await settle(() => openOwnStats(HOME_ROOT));
  await screen.findByText('My Overall Stats');
});

test('a user without a country or a rank is told why a leaderboard is missing', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  connection.world.items.cards.of(user.id).length = 0;
  await settle(() => store.dispatch(SET_USER({ user: { ...user, id: 1003, country: undefined } })));
  await settle(() => openOwnStats(HOME_ROOT));
  await screen.findByText(/Your account has no country yet/);
  await screen.findByText('You’re not on this leaderboard yet.');
  expect(screen.queryByRole('button', { name: 'VIEW REGIONAL LEADERBOARD' })).toBeNull();
  expect(connection.calls.filter((call) => call.includes('country='))).toEqual([]);
});
