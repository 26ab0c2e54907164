import { waitFor } from '@testing-library/react-native';
import { setTransport, transport } from '@/platform/http';
import { startSignedIn } from '../startSignedIn';
import { deedOrders } from './deeds';
import { gameOrders } from './game';
import type { LostOrders } from './LostOrder';
import { marketOrders } from './market';
import { shopOrders } from './shop';

/* What is told of an order is compared with what the service holds. Whatever can be ordered belongs in here. */

const ORDERS: LostOrders = { ...deedOrders, ...gameOrders, ...marketOrders, ...shopOrders };

const NOTHING = /Nothing has changed/;
const REFUSED = /Something went wrong\.$/;

async function start(prepare: LostOrders[string]) {
  const started = await startSignedIn();
  const { connection, store } = started;
  const order = prepare(started);
  const told: string[] = [];
  return {
    connection,
    order,
    /** Presses the button and gives what is told. */
    press: async () => {
      told.length = 0;
      const known = store.getState().notifications.length;
      const notices = () =>
        store
          .getState()
          .notifications.slice(known)
          .map(({ title, subtitle }) => `${title}: ${subtitle}`);
      store.dispatch(order.press((what) => told.push(what)));
      await waitFor(() => expect([...notices(), ...told]).not.toEqual([]));
      return [...notices(), ...told].join();
    },
  };
}

describe.each(Object.entries(ORDERS))('an order of %s', (_, prepare) => {
  test.each([
    ['loses its answer', 'lose', undefined],
    ['never arrives', 'drop', NOTHING],
    ['is refused', 'refuse', REFUSED],
  ])('%s: what is told is what has happened', async (_, kind, failure) => {
    const { connection, order, press } = await start(prepare);
    await connection.dev('fault', { path: order.path, kind, times: 1 });
    const told = await press();
    if (failure) expect(told).toMatch(failure);
    else expect(told).toContain(order.done);
    expect(order.count()).toBe(failure ? 0 : 1);
  });

  test('is looked for by the next one when the connection ended with its answer', async () => {
    const { order, press } = await start(prepare);
    const send = transport.fetch;
    setTransport(async (input, init) => {
      const isOrder = String(input).includes(order.path) && init?.method !== 'GET';
      if (isOrder) await send(input, init);
      if (isOrder) setTransport(() => Promise.reject(new TypeError('Network request failed')));
      return isOrder ? Promise.reject(new TypeError('Network request failed')) : send(input, init);
    });
    expect(await press()).toMatch(/Try again: nothing happens twice/);
    setTransport(send);
    expect(await press()).toContain(order.done);
    expect(order.count()).toBe(1);
  });
});
