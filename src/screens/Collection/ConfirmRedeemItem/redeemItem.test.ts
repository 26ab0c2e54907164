import { RIVAL } from '@service/world/seedUsers';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { scenarios } from '@/testing/orders/scenarios';
import { startSignedIn } from '@/testing/startSignedIn';

stopTheClock();

/** Sells a card to the rival. `redeem` then tries to redeem it. */
async function sellCard(...options: Parameters<typeof startSignedIn>) {
  const started = await startSignedIn(...options);
  const { connection, store } = started;
  const { items, users } = connection.world;
  const { path, press } = scenarios['redeem card'](started);
  const card = items.cards.of(started.user.id).find(({ id }) => path === `cards/redeem/${id}`);
  if (!card) throw new Error('No card');
  items.give(card, users.named(RIVAL.username).id, { type: 'market', value: 10, costType: 'usd' });
  const { tell, ...user } = listenTo(store);
  return { connection, path, card, redeem: () => store.dispatch(press(tell)), ...user };
}

test('a card that was sold isn’t reported as redeemed if the service refuses without naming its owner', async () => {
  const { redeem, hear } = await sellCard({ lean: { without: ['CardWithTemplate.userId'] } });
  redeem();
  expect(await hear()).toMatch(/^Redeem Failed/);
});

test('a card that was sold isn’t reported as redeemed if the service fails while the app checks', async () => {
  const { connection, path, card, redeem, hear, wait } = await sellCard();
  await connection.dev('fault', { path, kind: 'drop', times: 1 });
  await connection.dev('fault', { path: `GET cards/${card.id}`, kind: 'refuse', status: 500, times: 1 });
  redeem();
  expect(await hear()).toMatch(/^No answer yet/);
  expect(await wait(3 * MINUTE)).toMatch(/nothing has changed\.$/);
});
