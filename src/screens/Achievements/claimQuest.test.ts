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
  ['counts as received if it can no longer be claimed', 'lose', {}, /you have received your reward/],
  ['doesn’t count as received if the quest has reset since', 'drop', { min: 0 }, /nothing has changed/],
])('after a lost response, a reward %s', async (_, kind, change, message) => {
  const { connection, store, user } = await startSignedIn();
  const { achievements } = quests(connection.world).shownOf(user.id, 1, false);
  const quest = achievements.find(({ progress }) => progress.claimAvailable);
  if (!quest) throw new Error('Nothing to collect');
  const { fetch } = transport;
  setTransport(async (input, init) => {
    const response = await fetch(input, init);
    if (!String(input).includes(`achievements/${user.id}/user`)) return response;
    const progress = { ...quest.progress, claimAvailable: false, ...change };
    const present: Achievement = { ...quest, completed: undefined, progress };
    return Response.json({ success: true, data: { achievements: [present], daily: [], weekly: [] } });
  });
  await connection.dev('fault', { path: `achievements/${quest.id}/claim`, kind, times: 1 });
  const { wait } = listenTo(store);
  store.dispatch(claimAchievement(quest));
  expect(await wait(MINUTE)).toMatch(message);
});
