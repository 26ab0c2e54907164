/*
 * Runs each scenario through a request that is lost, refused, dropped or late. Each test gets a
 * fresh start, sets the fault once the order's path is known, and presses the button only then.
 * `hear` returns the first message, and `wait` shows what follows, where an empty string means
 * silence.
 */
import { pendingOrders } from '@/core/orders/pendingOrders';
import { MINUTE, SECOND } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { startSignedIn } from '../startSignedIn';
import { listenTo } from './listenTo';
import type { Prepare } from './scenario';
import { scenarios } from './scenarios';

/* Compares what the user is told about each order with what the service has done. */

const PENDING = /^No answer yet/;
const NOT_ARRIVED = /It didn’t go through, and nothing has changed\.$/;
const REFUSED = /Something went wrong\.$/;

stopTheClock();

async function start(prepare: Prepare) {
  const started = await startSignedIn();
  const order = prepare(started);
  const { tell, ...user } = listenTo(started.store);
  const press = () => started.store.dispatch(order.press(tell));
  const payments = () => started.connection.world.funds.transactions(started.user.id);
  // Taken after `prepare` and before any press. `prices` cuts this many entries off the end, so it
  // relies on newer payments coming first.
  const before = payments().length;
  /** Prices paid since the start, as `pendingOrders` saves them. */
  const prices = () =>
    payments()
      .slice(0, -before)
      .filter(({ description }) => description.startsWith('Bought'))
      .map(({ costType, amount }) => `${costType} ${amount.toFixed(2)}`);
  return { connection: started.connection, order, press, prices, ...user };
}

describe.each(Object.entries(scenarios))('%s', (_, prepare) => {
  test.each([
    ['the response is lost', 'lose', 1],
    ['the order is refused', 'refuse', 0],
  ])('if %s, the user is told what has happened', async (_, kind, count) => {
    const { connection, order, press, prices, hear, wait } = await start(prepare);
    await connection.dev('fault', { path: order.path, kind, times: 1 });
    press();
    // With 'lose' the order has taken effect (count 1), so the user must hear of success although
    // the response is missing.
    expect(await hear()).toMatch(count ? order.done : REFUSED);
    // A late second report would show up here, so the silence is part of the result.
    expect(await wait(3 * MINUTE)).toBe('');
    expect(order.count()).toBe(count);
    // If the order didn't set `payment`, another order at the same price could mistake this payment for its own.
    for (const price of prices())
      expect(await pendingOrders.hasTwin('0: another', { at: 0, price })).toBe(true);
  });

  test('if the order never arrives, the user is told as soon as that is certain', async () => {
    const { connection, order, press, hear, wait } = await start(prepare);
    await connection.dev('fault', { path: order.path, kind: 'drop', times: 1 });
    press();
    expect(await hear()).toMatch(PENDING);
    expect(await wait(14 * SECOND)).toBe('');
    // The verdict must come later than 14 seconds after the first message but within the next 3
    // minutes, and the `$` in the pattern lets no further message follow it.
    expect(await wait(3 * MINUTE)).toMatch(NOT_ARRIVED);
    expect(order.count()).toBe(0);
  });

  test.each([
    ['once', 1],
    ['twice', 2],
  ])(
    'if the service is slow and the button is pressed %s, the order goes through and is reported once',
    async (_, presses) => {
      const { connection, order, press, hear, wait } = await start(prepare);
      await connection.dev('fault', { path: order.path, kind: 'late', seconds: 10, times: 1 });
      for (let i = 0; i < presses; i += 1) {
        press();
        expect(await hear()).toMatch(PENDING);
      }
      const told = await wait(3 * MINUTE);
      expect(told).toContain(order.done);
      // `wait` joins messages with ' + ', so its absence shows that even two presses led to a
      // single report.
      expect(told).not.toContain(' + ');
      expect(order.count()).toBe(1);
    },
  );
});
