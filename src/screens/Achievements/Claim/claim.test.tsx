/*
 * Runs the whole app and follows a completed quest from its CLAIM button on the Home tab, through
 * the reward overlay, to the alert and the next quest. Most tests start with `openApp` and
 * `openClaim`, then press COLLECT REWARD under different answers to the claim. The last two skip
 * the Home tab and open overlays with bare quests, to check how overlays cover each other and how
 * the queue moves on.
 */
import { quests } from '@service/domains/quests/book';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addAchievement } from '@/core/liveEvents/achievementQueue';
import type { Achievement } from '@/data/records';
import { achievementOverlay } from '@/routes/achievements';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, settle } from '@/testing/openApp';

/** Waits until the Home tab has appeared, then opens the overlay of its completed quest. */
async function openClaim() {
  const quest = await screen.findByRole('button', { name: 'CLAIM First purchase' });
  await waitFor(() => expect(quest).toBeVisible());
  await press('CLAIM First purchase');
}

test('collecting a reward claims it once, adds its pack, and shows the next quest on the Home tab', async () => {
  const { connection } = await openApp();
  const packs = await screen.findByRole('button', { name: /^MY PACKS/ });
  // Reads the starting count from the label, so the test doesn't depend on how many packs the user
  // has: "MY PACKS, 3" gives 3, and the test then waits for "MY PACKS, 4".
  const count = Number(/\d+/.exec(packs.props.accessibilityLabel)?.[0]);
  await openClaim();
  const collect = await screen.findByRole('button', { name: 'COLLECT REWARD' });
  // Both presses hit the same element within one callback, like a fast double tap. The single
  // `/claim` call counted at the end shows that the second press had no effect.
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
  ['includes', []],
  ['lacks', ['Achievement.rewardResources']],
])('the reward shows, with a name for screen readers, if the quest %s its image', async (_, without) => {
  await openApp(undefined, { lean: { without } });
  await openClaim();
  await screen.findByText('x1');
  await screen.findByRole('img', { name: /Pack/ });
});

test('a reward can’t be claimed again while the first claim is running', async () => {
  await openApp();
  await openClaim();
  // The hold must be in place before the press, so that the claim stays unanswered until `respond`
  // runs. In between, the Home tab has to show the quest's button as disabled.
  const respond = holdNextAnswer('/claim');
  await press('COLLECT REWARD');
  expect(screen.getByRole('button', { name: 'CLAIM First purchase' })).toBeDisabled();
  await settle(respond);
  await waitFor(() => expect(screen.getByRole('button', { name: 'CLAIM Workbench' })).toBeEnabled());
});

test('a refused claim shows the reason, and the quest stays', async () => {
  const { connection } = await openApp();
  await openClaim();
  // The fault is set up after the overlay has opened, because it applies to one request only and
  // an earlier match would use it up.
  await connection.dev('fault', { path: 'achievements/*', error: 'Not today.', times: 1 });
  await press('COLLECT REWARD');
  await screen.findByRole('alert', { name: /Not today\./ });
  expect(screen.getByRole('button', { name: 'CLAIM First purchase' })).toBeTruthy();
});

test('a reward that was already collected on another phone counts as received', async () => {
  const { connection, user } = await openApp();
  await openClaim();
  const { achievements, daily, weekly } = quests(connection.world).shownOf(user.id, 1, false);
  const quest = [...achievements, ...daily, ...weekly].find(({ title }) => title === 'First purchase');
  // Claims the reward directly in the world behind the connection, without the app noticing. The
  // press that follows is therefore the second claim of the same quest.
  quests(connection.world).claim(user.id, quest?.id ?? 0);
  await press('COLLECT REWARD');
  await screen.findByRole('alert', { name: /you have received your reward/ });
});

const quest = (id: number, title: string) => ({ id, title, progress: { rewards: {} } }) as Achievement;

test('if two quests are completed at once, the second reward hides the first until it is collected', async () => {
  await openApp(() => achievementOverlay({ achievement: quest(4, 'First') }));
  await settle(() => achievementOverlay({ achievement: quest(5, 'Second') }));
  screen.getByText('Second');
  // Hidden elements are included in the search, so `null` means that the first quest's title isn't
  // rendered at all, not just that it is covered.
  expect(screen.queryByText('First', { includeHiddenElements: true })).toBeNull();
  await press('COLLECT REWARD');
  await screen.findByText('First');
});

test('closing the overlay opens the next quest in the queue', async () => {
  const { store } = await openApp(() => achievementOverlay({ achievement: quest(4, 'Open') }));
  // Only puts the quest in the queue and opens nothing. It appears once the first overlay unmounts
  // and resumes the queue.
  await settle(() => store.dispatch(addAchievement(quest(5, 'Waiting'))));
  expect(screen.queryByText('Waiting')).toBeNull();
  await press('COLLECT REWARD');
  expect(await screen.findByText('Waiting')).toBeTruthy();
  expect(screen.queryByText('Open')).toBeNull();
});
