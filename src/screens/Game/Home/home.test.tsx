import { setTimeout } from 'node:timers/promises';
import { act, screen, waitFor } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { queryClient } from '@/data/queryClient';
import { SHOWS_ITEMS } from '@/data/userItems';
import { selectTab } from '@/navigation/navigator';
import { DAY } from '@/platform/time';
import { openChat, openPve, openPveModal, openPvpChallenges, openPvpOpenBattles } from '@/routes/game';
import { openRosters } from '@/routes/rosters';
import { mockAppState } from '@/testing/mockAppState';
import { goBack, openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import { startSignedIn } from '@/testing/startSignedIn';
import { GameQuestsBlock } from './GameQuestsBlock';

afterEach(() => jest.useRealTimers());

const openPlay = () => openApp(() => selectTab(MAIN_TABS, 'GameTab'));

test.each([
  ['a response', undefined, 'Achievement completed!'],
  ['a lost response', 'lose', 'Achievement completed!'],
])('after %s, a quest’s reward has been paid once', async (_, kind, toast) => {
  const { connection, store, user } = await openPlay();
  const balance = () => connection.world.funds.of(user.id).deruduvi;
  const before = balance();
  const claim = await screen.findByRole('button', { name: 'COLLECT Win a match' });
  const quests = connection.calls.filter((call) => call.includes('ut_game')).length;
  await queryClient.prefetchQuery({ queryKey: ['items'], queryFn: () => [], meta: SHOWS_ITEMS });
  if (kind) await connection.dev('fault', { path: 'achievements/1016/claim', kind, times: 1 });
  await press('COLLECT Win a match');
  await waitFor(() => expect(claim).not.toBeOnTheScreen());
  expect(store.getState().notifications.map(({ title }) => title)).toEqual([toast]);
  expect(balance()).toBe(before + 15);
  await waitFor(() => expect(store.getState().auth.funds?.deruduvi).toBe(balance()));
  expect(connection.calls.filter((call) => call.includes('ut_game')).length).toBeGreaterThan(quests);
  // The reward may have included packs, so the user's items must be refetched.
  expect(queryClient.getQueryState(['items'])?.isInvalidated).toBe(true);
});

test('pressing a daily quest opens all quests, where a refused reward can be collected at the next try', async () => {
  const { connection, store } = await openPlay();
  await press('Play 3 matches');
  await screen.findByText('Level up 3 cards');
  await turnTo('WEEKLY QUESTS');
  const name = 'COLLECT Play 20 matches';
  await screen.findByRole('button', { name });
  await connection.dev('fault', { path: 'achievements/*', error: 'Not today.', times: 1 });
  await press(name);
  const messages = () => store.getState().notifications.map(({ subtitle }) => subtitle);
  await waitFor(() => expect(messages()).toEqual(['Not today.']));
  skipCooldown();
  await press(name);
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
  expect(messages().at(-1)).toBe('Congratulations, you have received your reward.');
  await turnTo('GENERAL QUESTS');
  await screen.findByText('24/30');
});

test('daily quests are refetched when a new day begins', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { store } = await startSignedIn();
  renderScreen(<GameQuestsBlock />, store);
  const name = 'COLLECT Win a match';
  await screen.findByRole('button', { name });
  await act(() => jest.advanceTimersByTimeAsync(DAY));
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
  await screen.findByText('Win a match');
});

test('the Play tab opens matches between users, the user’s challenges, and their rosters', async () => {
  await openPlay();
  for (const [button, title] of [
    ['Challenge PVP', 'Challenge Chat'],
    [/^PVP Challenges: 4/, 'PVP Challenges'],
    ['Your Rosters', 'My Rosters'],
  ] as const) {
    await press(button);
    await screen.findByText(title);
    await goBack();
  }
});

test('the Play tab shows live circuits and open matches, and refetches them whenever it is shown', async () => {
  const { connection } = await openPlay();
  await screen.findByText('Live Circuits');
  await screen.findByText('Open Matches');
  const count = (call: string) => connection.calls.filter((one) => one.includes(call)).length;
  const before = count('circuits/');
  await settle(() => selectTab(MAIN_TABS, 'PacksTab'));
  await settle(() => selectTab(MAIN_TABS, 'GameTab'));
  await waitFor(() => expect(count('circuits/')).toBe(before + 1));
});

test.each<[what: string, open: () => void, status: number]>([
  ['the Play tab', () => selectTab(MAIN_TABS, 'GameTab'), 400],
  ['PVE Battles', openPveModal, 400],
  ['the challenges', () => openPvpChallenges(), 400],
  ['the open battles', openPvpOpenBattles, 400],
  ['the rosters', openRosters, 400],
  ['the rosters, even if the status says that the service is down', openRosters, 503],
])('during maintenance, a message says so on %s', async (_, open, status) => {
  const { connection } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'ultimate-team/*', error: 'Down for maintenance', status });
  await settle(open);
  await screen.findAllByText('Undergoing maintenance');
  expect(screen.queryByText('We couldn’t load this.')).toBeNull();
});

const PAGES = {
  pve: { open: () => openPve(shownScreen().key), heading: 'PVE Battles' },
  pvp: { open: () => openChat(shownScreen().key), heading: 'Challenge PVP' },
};

test.each<[closed: keyof typeof PAGES, other: keyof typeof PAGES]>([
  ['pve', 'pvp'],
  ['pvp', 'pve'],
])(
  'maintenance of the %s leaderboard only closes its own screen, which checks once per visit',
  async (closed, other) => {
    const change = mockAppState();
    const { connection } = await openPlay();
    const board = `ultimate-team/leaderboards/1/${closed}`;
    await connection.dev('fault', { path: `${board}*`, error: 'Down for maintenance' });
    await settle(PAGES[closed].open);
    await screen.findByText('Undergoing maintenance');
    await change('background', 'active');
    await settle(PAGES[other].open);
    await screen.findByRole('heading', { name: PAGES[other].heading });
    await settle(() => setTimeout(500));
    expect(connection.calls.filter((call) => call.includes(`${board}/user/`))).toHaveLength(2);
    await press('Back');
    await press('Back');
    await screen.findByText('Challenge PVP');
    await connection.dev('clear-faults');
    await settle(PAGES[closed].open);
    await screen.findByRole('heading', { name: PAGES[closed].heading });
  },
);

test.each([
  ['challenges', () => openPvpChallenges(), 'SEND CHALLENGE', 'ACCEPT'],
  ['open battles', openPvpOpenBattles, 'CREATE NEW BATTLE', 'JOIN BATTLE'],
])('the %s load when the user returns to the app after the maintenance', async (_, open, part, entry) => {
  const change = mockAppState();
  const { connection } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'ultimate-team/*', error: 'Down for maintenance' });
  await settle(open);
  await waitFor(() => expect(screen.queryByRole('button', { name: part })).toBeNull());
  await connection.dev('clear-faults');
  await change('background', 'active');
  await screen.findAllByRole('button', { name: entry });
});
