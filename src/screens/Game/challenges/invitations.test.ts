import { challengeBook } from '@service/domains/game/challenges';
import { rosterBook } from '@service/domains/rosters/book';
import { RIVAL } from '@service/world/seedUsers';
import { MINUTE, SECOND } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { holdNextCall } from '@/testing/holdNextAnswer';
import { listenTo } from '@/testing/orders/listenTo';
import { scenarios } from '@/testing/orders/scenarios';
import { startSignedIn } from '@/testing/startSignedIn';
import { sendPVPChallenge } from '../ConfirmSendChallenge/sendPVPChallenge';

stopTheClock();

test('a pending challenge doesn’t hold up one against another roster, and isn’t sent again afterwards', async () => {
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
  expect(await send(enemyRosterId, [3, 4])).toMatch(/^Challenge sent!: Your earlier one/);
  expect(challengeBook(world).all()).toHaveLength(before + 2);
});

test('if the user changes the bans while a challenge is pending, the toast says that the earlier one was sent', async () => {
  const { connection, store, user } = await startSignedIn();
  const { world, dev } = connection;
  const rival = world.users.named(RIVAL.username);
  const rosterOf = (owner: number) =>
    [...rosterBook(world).values()].find(({ userId }) => userId === owner)?.id ?? 0;
  const { hear, wait } = listenTo(store);
  await dev('fault', { path: 'POST ultimate-team/pvp/challenges', kind: 'late', seconds: 20, times: 1 });
  for (const first of [1, 3]) {
    const rosters = { rosterId: rosterOf(user.id), enemyRosterId: rosterOf(rival.id) };
    const payload = { userId: rival.id, ...rosters, bannedMapIds: [first, first + 1] };
    store.dispatch(sendPVPChallenge(payload, { ...rival, avatar: '' }, () => undefined));
    expect(await hear()).toMatch(/^No answer yet/);
  }
  expect(await wait(MINUTE)).toMatch(/^Challenge sent!: Your earlier one/);
});

async function openChallenge() {
  const started = await startSignedIn();
  const order = scenarios['send challenge'](started);
  const { tell, ...user } = listenTo(started.store);
  return { ...started.connection, order, press: () => started.store.dispatch(order.press(tell)), ...user };
}

test('a pending challenge that is accepted during the check is reported as sent', async () => {
  const { world, dev, order, press, hear, wait } = await openChallenge();
  // Only the last check can find it.
  await dev('fault', { path: order.path, kind: 'late', seconds: 119, times: 1 });
  press();
  expect(await hear()).toMatch(/^No answer yet/);
  await wait(119 * SECOND);
  const release = holdNextCall('status=open');
  await wait(2 * SECOND);
  const [challenge] = challengeBook(world).all();
  if (!challenge?.other) throw new Error('No challenge');
  challengeBook(world).accept(challenge, { ...challenge.other, bannedMapIds: [3, 4] });
  release();
  expect(await wait(MINUTE)).toContain(order.done);
});

test('the last challenge doesn’t pass for one that is sent while the service fails', async () => {
  const { dev, order, press, hear, wait } = await openChallenge();
  press();
  expect(await hear()).toContain(order.done);
  await dev('fault', { kind: 'refuse', status: 500 });
  press();
  expect(await hear()).toMatch(/^No answer yet/);
  await dev('clear-faults');
  expect(await wait(3 * MINUTE)).toMatch(/Check if it went through before you try again\.$/);
});
