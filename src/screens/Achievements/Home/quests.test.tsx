import { act, screen, waitFor } from '@testing-library/react-native';
import { DAY, MINUTE } from '@/platform/time';
import { openAchievements } from '@/routes/achievements';
import { QuestBlock } from '@/screens/Home/Home/blocks/QuestBlock';
import { openApp, press, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import { CompleteQuests } from './QuestTabs';
import { achievementsSlice } from './slice';

afterEach(() => jest.useRealTimers());

test.each(['refuse', 'drop'])(
  'quests that did not load say so and can be asked for again: %s',
  async (kind) => {
    const { connection } = await openApp(() => undefined);
    await connection.dev('fault', { path: 'achievements/*', kind, times: 1 });
    await settle(openAchievements);
    await screen.findByText('This could not be loaded.');
    await press('TRY AGAIN');
    await screen.findByText('Take a chance');
  },
);

test('quests are there even if nobody tells when their round ends', async () => {
  const without = ['UserAchievements.dailyEndAt', 'UserAchievements.weeklyEndAt'];
  await openApp(openAchievements, { lean: { without } });
  await screen.findByText('Take a chance');
  expect(screen.queryByText(/RESETS IN/)).toBeNull();
});

test('a tab without quests says what will come there', async () => {
  const { store } = await startSignedIn();
  const none = { achievements: [], daily: [], weekly: [], dailyEndAt: '', weeklyEndAt: '' };
  store.dispatch(achievementsSlice.actions.FETCH_ACHIEVEMENTS(none));
  renderScreen(<CompleteQuests />, store);
  await screen.findByText('None completed yet');
});

test.each([
  ['', 0],
  [', also by a clock that runs ahead', 10 * MINUTE],
])('when a round ends, all that shows quests reads them again%s', async (_, ahead) => {
  jest.useFakeTimers({ advanceTimers: true });
  const { store } = await startSignedIn({ now: () => Date.now() - ahead });
  renderScreen(<QuestBlock />, store);
  await screen.findByRole('button', { name: 'CLAIM First purchase' });
  const endOfDay = () => store.getState().screens.achievements.Home.achievements?.dailyEndAt;
  expect(endOfDay()).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(DAY + ahead));
  await waitFor(() => expect(Date.parse(endOfDay() ?? '')).toBeGreaterThan(Date.now()));
});
