/*
 * Runs the app against a test service and checks how its leaderboards load, refresh and recover.
 * Most tests open a screen, change something in the service or the store, and then wait for the
 * screen, the state or the logged requests to follow. Where a test looks for a refetch, it empties
 * the log first if earlier requests could match as well.
 */
import { countMatch } from '@service/domains/game/boards';
import type { GameBreakdown } from '@service/records';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { refetchAfterOutage } from '@/core/liveEvents/refetchAfterOutage';
import { MAIN_TABS } from '@/core/roots/tabs';
import { fetchData } from '@/data/fetchData';
import type { Circuit, GameLeaderboardEntry } from '@/data/records';
import { selectTab } from '@/navigation/navigator';
import { GAME_ROOT, openChat, openCircuit, openPve, openPveLeaderboard } from '@/routes/game';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { mockAppState } from '@/testing/mockAppState';
import { openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { fetchUserCircuitLeaderboard, pveLeaderboards } from '../PVELeaderboard/slice';

test.each([
  ['pve', openPve],
  ['pvp', openChat],
])(
  'pressing the user’s rank opens the %s leaderboards, where each row opens a profile',
  async (kind, open) => {
    const { jwt } = await openApp(() => open(MAIN_TABS));
    // Fetches the first page directly from the service and looks for the best score on the screen,
    // so the test doesn't depend on fixed names or numbers.
    const bestOf = async (type: string) => {
      const board = `ultimate-team/leaderboards/1/${kind}`;
      const [first] = await fetchData<GameLeaderboardEntry[]>(jwt, board, { query: { type, page: 1 } });
      if (!first) throw new Error('The board is empty');
      return { id: first.user.id, score: await screen.findByText(String(first.score)) };
    };
    // The user's row is found by the GAMES label inside it.
    await press(/GAMES/);
    await bestOf('week');
    await turnTo('MONTHLY');
    const { id, score } = await bestOf('month');
    await settle(() => fireEvent.press(score));
    expect(shownScreen()).toMatchObject({ name: 'nuvra.profile.screens.UserProfile', props: { userId: id } });
  },
);

test.each([
  ['Rewards', '1/pve'],
  ['Circuit Rewards', 'pve-circuit/1'],
])('the leaderboard’s rewards open under the title “%s”', async (title, board) => {
  const { connection, jwt } = await openApp(() => openPve(MAIN_TABS));
  // The circuit's rewards are reached through the circuit's own screen, which needs the circuit's
  // record from the service.
  if (board !== '1/pve') {
    const { circuit } = await fetchData<{ circuit: Circuit }>(jwt, 'ultimate-team/circuits/1');
    await settle(() => openCircuit(shownScreen().key, circuit));
  }
  await press(/GAMES/);
  await press('VIEW REWARDS');
  await screen.findByText(title);
  await screen.findByText(/^3 x Champion Pack, 1 x .+& 500 Deruduvi$/);
  // A card for the highest rank, and a pack for lower ones.
  expect(screen.getAllByText('x1')).toHaveLength(2);
  // The countdown to the reset has a time.
  expect(screen.queryByText(/--/)).toBeNull();
  // Both boards show similar rewards, so the address proves that the right ones were requested.
  expect(connection.calls.join()).toContain(`leaderboards/${board}/rewards`);
});

test('the user’s rank is refetched when they return to the app', async () => {
  const change = mockAppState();
  const { connection, user } = await openApp(() => openPve(MAIN_TABS));
  // The row's texts are joined without spaces, so /^1GAMES/ matches rank 1 but not rank 11.
  const standing = await screen.findByRole('button', { name: /GAMES/ });
  const won = { user1: { id: user.id, winner: true, points: 100_000 }, user2: {} };
  // Counts a win worth 100,000 points in the service alone. The app can't know about it until it
  // fetches the row again.
  countMatch(connection.world, 'pve', won as GameBreakdown);
  // Makes sure that the user isn't first already, or the wait below would prove nothing.
  expect(standing).not.toHaveTextContent(/^1GAMES/);
  await change('background', 'active');
  await waitFor(() => expect(standing).toHaveTextContent(/^1GAMES/));
});

test('a leaderboard loads page by page, and is empty after a failed page until the user tries again', async () => {
  const { connection, store } = await openApp(() => openPveLeaderboard(MAIN_TABS));
  const board = pveLeaderboards.listOf({ period: 'week' });
  const ranks = () => board.read(store.getState()).items?.map(({ rank }) => rank);
  const loadMore = () => settle(() => store.dispatch(board.loadMore()));
  await waitFor(() => expect(ranks()).toHaveLength(20));
  await loadMore();
  // Ranks 1 to 40 in order show that the second page was appended without a gap or a repeated row.
  await waitFor(() => expect(ranks()).toEqual(Array.from({ length: 40 }, (_, index) => index + 1)));

  // Only one request fails, so the later retry gets through.
  await connection.dev('fault', { path: 'ultimate-team/leaderboards/1/pve', times: 1 });
  await loadMore();
  await screen.findByText('We couldn’t load this.');
  // The failed third page discards the 40 loaded rows as well, since the list is set back to its
  // unloaded state.
  expect(ranks()).toBeUndefined();
  // Empties the log, so that the check at the end only sees requests made by the retry.
  connection.calls.length = 0;
  await press('TRY AGAIN');
  // Twenty rows rather than sixty: loading started again from the first page.
  await waitFor(() => expect(ranks()).toHaveLength(20));
  // The user's own row is refetched too, because their rank may have changed.
  expect(connection.calls.join()).toContain('1/pve/user/');
});

test('a user whose rank drops while a leaderboard loads is only listed once', async () => {
  const { store } = await openApp(() => openPveLeaderboard(MAIN_TABS));
  const board = pveLeaderboards.listOf({ period: 'week' });
  const read = () => board.read(store.getState());
  await waitFor(() => expect(read().items).toHaveLength(20));
  const [first] = read().items ?? [];
  if (!first) throw new Error('The board is empty');
  // Lists the same user at ranks 1 and 2, as if they had slipped down between the loading of two
  // pages. The state keeps both rows, so it is the screen that must drop one.
  const entries = { ...read(), items: [first, { ...first, rank: 2 }] };
  await settle(() =>
    store.dispatch(pveLeaderboards.slice.actions.SET_LEADERBOARD({ board: '1 week', entries })),
  );
  expect(screen.getAllByText(first.user.username)).toHaveLength(1);
});

test('a leaderboard that is reset is refetched, together with the user’s row and the time of the next reset', async () => {
  const { connection, store } = await openApp(() => openPveLeaderboard(MAIN_TABS));
  const board = pveLeaderboards.listOf({ period: 'week' });
  await waitFor(() => expect(board.read(store.getState()).items).toHaveLength(20));
  const { SET_LEADERBOARD_RESET_TIMES } = pveLeaderboards.slice.actions;
  // Opening the screen made the same three requests, so they are removed from the log before the
  // reset.
  connection.calls.length = 0;
  // The app waits for a few seconds after a reset before it refetches.
  const week = new Date(Date.now() - 3500).toISOString();
  // A reset time 3.5 seconds in the past makes the refetch due shortly.
  await settle(() => store.dispatch(SET_LEADERBOARD_RESET_TIMES({ 1: { week } })));
  const expectRefetch = () => {
    const calls = connection.calls.join('\n');
    // The question mark tells a request for the list from those for the addresses below it.
    for (const part of [/1\/pve\?/, /1\/pve\/user/, /1\/pve\/reset-times/]) expect(calls).toMatch(part);
  };
  await waitFor(expectRefetch);
});

test('each circuit keeps its own rank for the user, even if a response for another one arrives late', async () => {
  const { store, user } = await openApp(() => undefined);
  const ownRow = (circuitId: number) =>
    pveLeaderboards.readBoard({ period: 'week', circuitId })(store.getState()).own;
  // Holds back the answer for circuit 1 until respond is called, so circuit 3 is answered first
  // although it was requested second.
  const respond = holdNextAnswer(`ultimate-team/leaderboards/pve-circuit/1/user/${user.id}`);
  await settle(() => {
    store.dispatch(fetchUserCircuitLeaderboard('week', 1));
    store.dispatch(fetchUserCircuitLeaderboard('week', 3));
  });
  // Null means that the answer has arrived and the user isn't ranked. Circuit 1 must still be
  // undefined then, or the two would share a row.
  await waitFor(() => expect(ownRow(3)).toBeNull());
  expect(ownRow(1)).toBeUndefined();
  await settle(respond);
  await waitFor(() => expect(ownRow(1)).toBeNull());
});

test.each([
  ['pve', 'pvp'],
  ['pvp', 'pve'],
])(
  'the game is closed during maintenance, and reopens once the %s leaderboard can be loaded',
  async (_, other) => {
    const { connection } = await openApp(() => selectTab(MAIN_TABS, 'GameTab'));
    await screen.findByText('Challenge PVP');
    const close = (path: string) => connection.dev('fault', { path, error: 'Down for maintenance' });
    // Both kinds fail at first, so it doesn't matter which leaderboard is requested.
    await close('ultimate-team/leaderboards/*');
    await settle(() => openPve(GAME_ROOT));
    await press('Back');
    await screen.findByText('Undergoing maintenance');
    expect(screen.queryByText('Challenge PVP')).toBeNull();
    // Each time the tab is shown, it requests one of the two leaderboards.
    await connection.dev('clear-faults');
    // Only the other kind keeps failing, so the game can only reopen through the leaderboard under
    // test.
    await close(`ultimate-team/leaderboards/1/${other}/*`);
    // Goes to the Game tab twice, because one visit may request the leaderboard that still fails.
    for (const tab of ['PacksTab', 'GameTab', 'PacksTab', 'GameTab'] as const) {
      await settle(() => selectTab(MAIN_TABS, tab));
    }
    await screen.findByText('Challenge PVP');
  },
);

test('the user’s rank loads when the service has recovered', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  // Reads the row's user and the type of the reset time, because the time itself isn't known in
  // advance.
  const read = () => {
    const state = store.getState();
    const { own } = pveLeaderboards.readBoard({ period: 'week' })(state);
    return [own?.user.id, typeof pveLeaderboards.readResetTime('week')(state)];
  };
  await connection.dev('fault', { path: 'ultimate-team/leaderboards/*', kind: 'drop' });
  await settle(() => openPveLeaderboard(MAIN_TABS));
  await screen.findByText('We couldn’t load this.');
  expect(read()).toEqual([undefined, 'undefined']);
  await connection.dev('clear-faults');
  // Announces the recovery by hand. The row and the reset time must then both load without the
  // user doing anything.
  await settle(() => store.dispatch(refetchAfterOutage()));
  await waitFor(() => expect(read()).toEqual([user.id, 'string']));
});
