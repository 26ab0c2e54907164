import { quests } from '@service/domains/quests/book';
import { act, screen, waitFor } from '@testing-library/react-native';
import { handleSocketEvent } from '@/core/liveEvents/handleSocketEvent';
import { DAY, MINUTE } from '@/platform/time';
import { openAchievements } from '@/routes/achievements';
import { QuestBlock } from '@/screens/Home/Home/blocks/QuestBlock';
import { goBack, openApp, press, settle, shownScreen, turnTo } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { CompleteQuests, DailyQuests, GeneralQuests, WeeklyQuests } from './QuestTabs';
import { ACHIEVEMENTS_TABS, achievementsSlice, setActiveTab } from './slice';

afterEach(() => jest.useRealTimers());

test.each(['refuse', 'drop'])('quests that fail to load can be retried (%s)', async (kind) => {
  const { connection } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'achievements/*', kind });
  await settle(openAchievements);
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('Take a chance');
});

test('quests show even if the service doesn’t say when they reset', async () => {
  const without = ['UserAchievements.dailyEndAt', 'UserAchievements.weeklyEndAt'];
  await openApp(openAchievements, { lean: { without } });
  await screen.findByText('Take a chance');
  expect(screen.queryByText(/RESETS IN/)).toBeNull();
});

test('a user collects a weekly reward and looks at the other tabs', async () => {
  const { connection, user } = await openApp(openAchievements);
  const coins = () => connection.world.funds.of(user.id).craftingcoins;
  const before = coins();
  await screen.findByText('Take a chance');
  await turnTo(/^WEEKLY QUESTS/);
  await press('CLAIM Workbench');
  await press('COLLECT REWARD');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'CLAIM Workbench' })).toBeNull());
  expect(coins()).toBe(before + 30);
  await turnTo(/^GENERAL QUESTS/);
  await screen.findByText('371/400');
  await turnTo(/^COMPLETE QUESTS/);
  await screen.findByText('Polished');
  await goBack();
  expect(shownScreen().name).toBe('nuvra.home.screens.home');
});

test('a reward collected on another phone can no longer be claimed, neither on Home nor on the quests screen', async () => {
  const { connection, store, user } = await openApp();
  const name = 'CLAIM First purchase';
  await screen.findByRole('button', { name });
  store.dispatch(setActiveTab(ACHIEVEMENTS_TABS.complete));
  await settle(openAchievements);
  await screen.findByRole('button', { name });

  const book = quests(connection.world);
  const { achievements } = book.shownOf(user.id, 1, false);
  book.claim(user.id, achievements.find(({ title }) => title === 'First purchase')?.id ?? 0);
  await settle(() => store.dispatch(handleSocketEvent({ type: 'balance-change' })));
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());
  await press('Close');
  expect(screen.queryByRole('button', { name })).toBeNull();
});

test.each([
  ['No quests right now', DailyQuests],
  ['No quests right now', WeeklyQuests],
  ['All done', GeneralQuests],
  ['None completed yet', CompleteQuests],
])('a tab without quests explains why: %s', async (text, Tab) => {
  const { store } = await startSignedIn();
  const none = { achievements: [], daily: [], weekly: [], dailyEndAt: '', weeklyEndAt: '' };
  store.dispatch(achievementsSlice.actions.FETCH_ACHIEVEMENTS(none));
  renderScreen(<Tab />, store);
  await screen.findByText(text);
});

test.each([
  ['', 0],
  [', even if the phone’s clock is ahead', 10 * MINUTE],
])('quests are refetched when they reset%s', async (_, ahead) => {
  jest.useFakeTimers({ advanceTimers: true });
  const { store } = await startSignedIn({ now: () => Date.now() - ahead });
  renderScreen(<QuestBlock />, store);
  await screen.findByRole('button', { name: 'CLAIM First purchase' });
  const endOfDay = () => store.getState().screens.achievements.Home.achievements?.dailyEndAt;
  expect(endOfDay()).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(DAY + ahead));
  await waitFor(() => expect(Date.parse(endOfDay() ?? '')).toBeGreaterThan(Date.now()));
});
