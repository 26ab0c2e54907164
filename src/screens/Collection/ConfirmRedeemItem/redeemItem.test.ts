import { RIVAL } from '@service/world/seedUsers';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { scenarios } from '@/testing/orders/scenarios';
import { startSignedIn } from '@/testing/startSignedIn';

stopTheClock();

test('a card that was sold isn’t reported as redeemed if the service fails while the app checks', async () => {
  const started = await startSignedIn();
  const { connection, store } = started;
  const { items, users } = connection.world;
  const order = scenarios['redeem card'](started);
  const card = items.cards.of(started.user.id).find(({ id }) => order.path === `cards/redeem/${id}`);
  if (!card) throw new Error('No card');
  await connection.dev('fault', { path: order.path, kind: 'drop', times: 1 });
  await connection.dev('fault', { path: `GET cards/${card.id}`, kind: 'refuse', status: 500, times: 1 });
  items.give(card, users.named(RIVAL.username).id, { type: 'market', value: 10, costType: 'usd' });

  const { hear, tell, wait } = listenTo(store);
  store.dispatch(order.press(tell));
  expect(await hear()).toMatch(/^No answer yet/);
  expect(await wait(3 * MINUTE)).toMatch(/nothing has changed\.$/);
});
