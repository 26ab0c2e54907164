import { quests } from '@service/domains/quests/book';
import type { Achievement } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { claimAchievement } from './Claim/claimAchievement';

stopTheClock();

test.each([
  ['has come when nothing can be collected any more', 'lose', {}, /you have received your reward/],
  ['has not when the quest began anew meanwhile', 'drop', { min: 0 }, /Nothing has changed/],
])('a reward whose answer was lost %s', async (_, kind, change, told) => {
  const { connection, store, user } = await startSignedIn();
  const { achievements } = quests(connection.world).shownOf(user.id, 1, false);
  const quest = achievements.find(({ progress }) => progress.claimAvailable);
  if (!quest) throw new Error('Nothing to collect');
  const { fetch } = transport;
  setTransport(async (input, init) => {
    const answer = await fetch(input, init);
    if (!String(input).includes(`achievements/${user.id}/user`)) return answer;
    const progress = { ...quest.progress, claimAvailable: false, ...change };
    const present: Achievement = { ...quest, completed: undefined, progress };
    return Response.json({ success: true, data: { achievements: [present], daily: [], weekly: [] } });
  });
  await connection.dev('fault', { path: `achievements/${quest.id}/claim`, kind, times: 1 });
  const { wait } = listenTo(store);
  store.dispatch(claimAchievement(quest));
  expect(await wait(MINUTE)).toMatch(told);
});
