import { lostOrders } from '@/core/slices/lostOrders';
import { MINUTE, SECOND } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { startSignedIn } from '../startSignedIn';
import { deedOrders } from './deeds';
import { gameOrders } from './game';
import type { LostOrders } from './LostOrder';
import { listenTo } from './listenTo';
import { marketOrders } from './market';
import { shopOrders } from './shop';

/* What is told of an order is compared with what the service holds. Whatever can be ordered belongs in here. */

const ORDERS: LostOrders = { ...deedOrders, ...gameOrders, ...marketOrders, ...shopOrders };

const OPEN = /^No answer yet/;
const NOTHING = /It didn’t go through, and nothing has changed\.$/;
const REFUSED = /Something went wrong\.$/;

stopTheClock();

async function start(prepare: LostOrders[string]) {
  const started = await startSignedIn();
  const order = prepare(started);
  const { tell, ...user } = listenTo(started.store);
  const press = () => started.store.dispatch(order.press(tell));
  const payments = () => started.connection.world.funds.transactions(started.user.id);
  const before = payments().length;
  /** What has been paid since, as it is kept. */
  const prices = () =>
    payments()
      .slice(0, -before)
      .filter(({ description }) => description.startsWith('Bought'))
      .map(({ costType, amount }) => `${costType} ${amount.toFixed(2)}`);
  return { connection: started.connection, order, press, prices, ...user };
}

describe.each(Object.entries(ORDERS))('an order of %s', (_, prepare) => {
  test.each([
    ['loses its answer', 'lose', 1],
    ['is refused', 'refuse', 0],
  ])('%s: what is told is what has happened', async (_, kind, count) => {
    const { connection, order, press, prices, hear, wait } = await start(prepare);
    await connection.dev('fault', { path: order.path, kind, times: 1 });
    press();
    expect(await hear()).toMatch(count ? order.done : REFUSED);
    expect(await wait(3 * MINUTE)).toBe('');
    expect(order.count()).toBe(count);
    // Else its payment would pass for that of another order.
    for (const price of prices()) expect(await lostOrders.hasTwin('0: another', { at: 0, price })).toBe(true);
  });

  test('never arrives: that is told as soon as it can’t any more', async () => {
    const { connection, order, press, hear, wait } = await start(prepare);
    await connection.dev('fault', { path: order.path, kind: 'drop', times: 1 });
    press();
    expect(await hear()).toMatch(OPEN);
    expect(await wait(14 * SECOND)).toBe('');
    expect(await wait(3 * MINUTE)).toMatch(NOTHING);
    expect(order.count()).toBe(0);
  });

  test.each([
    ['once', 1],
    ['twice', 2],
  ])(
    'is carried out after the gateway has given up, pressed %s: it happens and is told once',
    async (_, presses) => {
      const { connection, order, press, hear, wait } = await start(prepare);
      await connection.dev('fault', { path: order.path, kind: 'late', seconds: 10, times: 1 });
      for (let i = 0; i < presses; i += 1) {
        press();
        expect(await hear()).toMatch(OPEN);
      }
      const told = await wait(3 * MINUTE);
      expect(told).toContain(order.done);
      expect(told).not.toContain(' + ');
      expect(order.count()).toBe(1);
    },
  );
});
