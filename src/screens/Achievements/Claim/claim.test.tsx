import { quests } from '@service/domains/quests/book';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addAchievement } from '@/core/liveEvents/achievementQueue';
import type { Achievement } from '@/data/records';
import { achievementOverlay } from '@/routes/achievements';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';

/** Opens the waiting reward, once the Home tab has come in. */
async function openClaim() {
  const quest = await screen.findByRole('button', { name: 'CLAIM First purchase' });
  await waitFor(() => expect(quest).toBeVisible());
  await press('CLAIM First purchase');
}

test('a collected quest leaves the Home tab, the next one takes its place, and its pack is there', async () => {
  const { connection } = await openApp();
  const packs = await screen.findByRole('button', { name: /^MY PACKS/ });
  const count = Number(/\d+/.exec(packs.props.accessibilityLabel)?.[0]);
  await openClaim();
  const collect = await screen.findByRole('button', { name: 'COLLECT REWARD' });
  await settle(() => {
    fireEvent.press(collect);
    fireEvent.press(collect);
  });
  expect(screen.queryByText('COLLECT REWARD')).toBeNull();
  await screen.findByRole('button', { name: 'CLAIM Workbench' });
  await screen.findByRole('button', { name: `MY PACKS, ${count + 1}` });
  await screen.findByRole('alert', { name: /Congratulations, you have received your reward\./ });
  expect(connection.calls.filter((call) => call.includes('/claim'))).toHaveLength(1);
});

test.each([
  ['comes', []],
  ['doesn’t come', ['Achievement.rewardResources']],
])('what is won can be seen and heard: its picture %s with the quest', async (_, without) => {
  await openApp(undefined, { lean: { without } });
  await openClaim();
  await screen.findByText('x1');
  await screen.findByRole('img', { name: /Pack/ });
});

test('a reward that is on its way is not offered again', async () => {
  await openApp();
  await openClaim();
  const answer = holdNextAnswer('/claim');
  await press('COLLECT REWARD');
  expect(screen.getByRole('button', { name: 'CLAIM First purchase' })).toBeDisabled();
  await settle(answer);
  await waitFor(() => expect(screen.getByRole('button', { name: 'CLAIM Workbench' })).toBeEnabled());
});

test('a refused claim says why, and the quest stays', async () => {
  const { connection } = await openApp();
  await openClaim();
  await connection.dev('fault', { path: 'achievements/*', error: 'Not today.', times: 1 });
  await press('COLLECT REWARD');
  await screen.findByRole('alert', { name: /Not today\./ });
  expect(screen.getByRole('button', { name: 'CLAIM First purchase' })).toBeTruthy();
});

test('whoever has collected a reward on another phone hears that it has come', async () => {
  const { connection, user } = await openApp();
  await openClaim();
  const { achievements, daily, weekly } = quests(connection.world).shownOf(user.id, 1, false);
  const quest = [...achievements, ...daily, ...weekly].find(({ title }) => title === 'First purchase');
  quests(connection.world).claim(user.id, quest?.id ?? 0);
  await press('COLLECT REWARD');
  await screen.findByRole('alert', { name: /you have received your reward/ });
});

test('a closed overlay lets the next waiting quest come', async () => {
  const quest = (id: number, title: string) => ({ id, title, progress: { rewards: {} } }) as Achievement;
  const { store } = await openApp(() => achievementOverlay({ achievement: quest(4, 'Open') }));
  await settle(() => store.dispatch(addAchievement(quest(5, 'Waiting'))));
  expect(screen.queryByText('Waiting')).toBeNull();
  await press('COLLECT REWARD');
  expect(await screen.findByText('Waiting')).toBeTruthy();
  expect(screen.queryByText('Open')).toBeNull();
});
