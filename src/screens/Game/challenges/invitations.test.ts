import { challengeBook } from '@service/domains/game/challenges';
import { rosterBook } from '@service/domains/rosters/book';
import { RIVAL } from '@service/world/seedUsers';
import { SECOND } from '@/platform/time';
import { listenTo, stopTheClock } from '@/testing/lostOrders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { sendPVPChallenge } from '../ConfirmSendChallenge/sendPVPChallenge';

stopTheClock();

test('a lost challenge is neither taken for one against another roster nor forgotten for it', async () => {
  const { connection, store, user } = await startSignedIn();
  const { world, dev } = connection;
  const rival = world.users.named(RIVAL.username);
  const rostersOf = (owner: number) =>
    [...rosterBook(world).values()].filter(({ userId }) => userId === owner).map(({ id }) => id);
  const [rosterId = 0] = rostersOf(user.id);
  const [enemyRosterId = 0, otherRosterId = 0] = rostersOf(rival.id);
  const before = challengeBook(world).all().length;
  const { hear, wait } = listenTo(store);
  const send = (wanted: number, bannedMapIds: number[]) => {
    const payload = { userId: rival.id, rosterId, enemyRosterId: wanted, bannedMapIds };
    store.dispatch(sendPVPChallenge(payload, { ...rival, avatar: '' }, () => undefined));
    return hear();
  };

  await dev('fault', { path: 'POST ultimate-team/pvp/challenges', kind: 'late', seconds: 1, times: 1 });
  expect(await send(enemyRosterId, [1, 2])).toMatch(/^No answer yet/);
  expect(await wait(SECOND)).toBe('');
  expect(await send(otherRosterId, [1, 2])).toMatch(/^Challenge sent!: You have successfully/);
  expect(await send(enemyRosterId, [3, 4])).toMatch(/^Challenge sent!: .* as you made it then/);
  expect(challengeBook(world).all()).toHaveLength(before + 2);
});
