/*
 * Tests what `redeemItem` reports when the outcome is in doubt, either because the card now
 * belongs to someone else or because a second address is tried too early. The orders are
 * dispatched straight to the store, without a dialog, and the tests listen for the resulting
 * messages. Time is stopped, so the tests move it on themselves with `wait`.
 */
import { RIVAL } from '@service/world/seedUsers';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { scenarios } from '@/testing/orders/scenarios';
import { startSignedIn } from '@/testing/startSignedIn';
import { redeemItem } from './redeemItem';

stopTheClock();

/** Sells a card to the rival. `redeem` then tries to redeem it. */
async function sellCard(...options: Parameters<typeof startSignedIn>) {
  const started = await startSignedIn(...options);
  const { connection, store } = started;
  const { items, users } = connection.world;
  const { path, press } = scenarios['redeem card'](started);
  // The scenario gives only the path of its request, so the card is found again through the id in
  // that path. This has to happen before the sale, while the card is still among the user's.
  const card = items.cards.of(started.user.id).find(({ id }) => path === `cards/redeem/${id}`);
  if (!card) throw new Error('No card');
  items.give(card, users.named(RIVAL.username).id, { type: 'market', value: 10, costType: 'usd' });
  const { tell, ...user } = listenTo(store);
  return { connection, path, card, redeem: () => store.dispatch(press(tell)), ...user };
}

test('a card that was sold isn’t reported as redeemed if the service refuses without naming its owner', async () => {
  // With the owner left out of the reply, a sold card looks like a redeemed one. The refusal is
  // what tips the decision to "not redeemed".
  const { redeem, hear } = await sellCard({ lean: { without: ['CardWithTemplate.userId'] } });
  redeem();
  expect(await hear()).toMatch(/^Redeem Failed/);
});

test('a card that was sold isn’t reported as redeemed if the service fails while the app checks', async () => {
  const { connection, path, card, redeem, hear, wait } = await sellCard();
  await connection.dev('fault', { path, kind: 'drop', times: 1 });
  // The list of the user's copies still answers, but without the card. This second lookup would
  // name the new owner, and its failure leaves the result unknown.
  await connection.dev('fault', { path: `GET cards/${card.id}`, kind: 'refuse', status: 500, times: 1 });
  redeem();
  expect(await hear()).toMatch(/^No answer yet/);
  // The fault applied only once, so a later check can see that the rival owns the card.
  expect(await wait(3 * MINUTE)).toMatch(/nothing has changed\.$/);
});

test('if the user tries another address while the first try is pending, the toast says which one counts', async () => {
  const started = await startSignedIn();
  const { connection, store, user } = started;
  const { path } = scenarios['redeem card'](started);
  const card = connection.world.items.cards.of(user.id).find(({ id }) => path === `cards/redeem/${id}`);
  if (!card) throw new Error('No card');
  const { hear, wait } = listenTo(store);
  // Only the first request is late, so the second address is tried while the first is still on its
  // way.
  await connection.dev('fault', { path, kind: 'late', seconds: 20, times: 1 });
  for (const city of ['Reykjavik', 'Akureyri']) {
    const address = {
      name: 'Ada',
      email: 'a@b.example',
      address: '5',
      city,
      country: 'IS',
      postalcode: '101',
    };
    store.dispatch(redeemItem({ card, address, onSuccess: () => undefined }));
    expect(await hear()).toMatch(/^No answer yet/);
  }
  // A minute is longer than the delay of 20 seconds, so by then the first request has gone
  // through, with Reykjavik as the city.
  expect(await wait(MINUTE)).toMatch(/^Redeem Success: .* the address you gave then/);
});
