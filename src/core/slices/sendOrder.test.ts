import { waitFor } from '@testing-library/react-native';
import type { Pack } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { startSignedIn } from '@/testing/startSignedIn';
import { dataOf } from './ask';
import { createScreenSlice } from './createScreenSlice';
import { initialState } from './helpers';
import { sendOrder } from './sendOrder';

const slice = createScreenSlice({ name: 'nuvramobile/screens/packs/home', initialState, reducers: {} });

/** A shop with one kind of pack, and how to order one. */
async function openShop({ isRepeatable = true } = {}) {
  const { connection, store, user } = await startSignedIn();
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === 'Season 2022 Pack');
  if (!template) throw new Error('No pack');
  const owned = () => items.packs.copies(user.id, template.id).map(({ id }) => id);
  items.addPack(template.id, user.id);
  const heard: string[] = [];

  const order = () => {
    const before = owned();
    heard.length = 0;
    store.dispatch(
      sendOrder<number[], number[]>({
        slice,
        name: 'a pack',
        note: before,
        isRepeatable,
        request: {
          method: 'POST',
          url: 'packs/buy',
          body: JSON.stringify({ packTemplateId: template.id, amount: 1 }),
        },
        findOut: async (ask, known) => {
          const answer = dataOf(
            await ask<{ packs: Pack[] }>({ url: 'packs/user', query: { categoryId: 1, page: 1 } }),
          );
          if (!answer) return undefined;
          const ids = answer.packs.flatMap(({ id, packTemplate }) =>
            packTemplate.id === template.id && !known.includes(id) ? id : [],
          );
          return ids.length > 0 && ids;
        },
        onDone: () => () => heard.push('bought'),
        failedTitle: 'Not bought',
        onFailed: () => heard.push(store.getState().notifications.at(-1)?.title ?? ''),
      }),
    );
    return waitFor(() => expect(heard).not.toHaveLength(0)).then(() => heard[0]);
  };
  const orders = () => connection.calls.filter((call) => call.startsWith('POST packs/buy')).length;
  const isBusy = () => store.getState().screens.packs.Home.loading > 0;
  return { store, isBusy, connection, order, owned, orders, start: owned().length };
}

test.each<[what: string, fault: object, told: string, bought: number]>([
  ['a refusal', { kind: 'refuse', error: 'Sold out.' }, 'Not bought', 0],
  ['a lost answer', { kind: 'lose' }, 'bought', 1],
  ['an order that never arrived', { kind: 'drop' }, 'Not bought', 0],
])('%s is told as it was', async (_, fault, told, bought) => {
  const { connection, order, owned, start } = await openShop();
  await connection.dev('fault', { path: 'packs/buy', times: 1, ...fault });
  expect(await order()).toBe(told);
  expect(owned()).toHaveLength(start + bought);
});

test('an order that nobody knows of is looked for before the next one is sent', async () => {
  const { connection, order, owned, orders, start } = await openShop();
  await connection.dev('fault', { path: 'packs/buy', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'packs/user', kind: 'drop', times: 2 });
  expect(await order()).toBe('The connection was lost.');
  expect(await order()).toBe('The connection was lost.');
  expect(await order()).toBe('bought');
  expect([orders(), owned().length]).toEqual([1, start + 1]);
  // That one is settled: who orders now wants another.
  expect(await order()).toBe('bought');
  expect([orders(), owned().length]).toEqual([2, start + 2]);
});

test('its screen waits from the press to the end, also between two requests', async () => {
  const { store, isBusy, order } = await openShop();
  order();
  const seen = [isBusy()];
  store.subscribe(() => isBusy() !== seen.at(-1) && seen.push(isBusy()));
  await waitFor(() => expect(seen).toEqual([true, false]));
  expect(await storage.getItem('order:a pack')).toBeNull();
});

test('an order that arrives after its connection has ended stands for the next one', async () => {
  const { order, owned, start } = await openShop();
  const send = transport.fetch;
  let arrive = async (): Promise<unknown> => undefined;
  setTransport((input, init) => {
    if (!String(input).includes('packs/buy')) return send(input, init);
    arrive = () => send(input, init);
    return Promise.reject(new TypeError('Network request failed'));
  });
  expect(await order()).toBe('Not bought');
  await arrive();
  setTransport(send);
  expect(await order()).toBe('bought');
  expect(owned()).toHaveLength(start + 1);
});

test.each<[what: string, isRepeatable: boolean, minutesAgo: number, bought: number]>([
  ['lost a moment ago stands for the next one', true, 9, 0],
  ['lost long ago no longer stands for a wish that can come again', true, 11, 1],
  ['given while the clock was ahead stands for no later wish', true, -600, 1],
  ['that happens once at most is looked for much longer', false, 600, 0],
  ['that nobody could find for a day holds up no other', false, 25 * 60, 1],
])('an order %s', async (_, isRepeatable, minutesAgo, bought) => {
  const { order, owned, start } = await openShop({ isRepeatable });
  // The pack that the user has is taken for the one that was ordered then.
  const lost = { note: [], at: Date.now() - minutesAgo * 60_000 };
  await storage.setItem('order:a pack', JSON.stringify(lost));
  expect(await order()).toBe('bought');
  expect(owned()).toHaveLength(start + bought);
});

test.each([
  ['was cut short', '{"note":['],
  ['comes from an older version of the app', `{"at":${Date.now()}}`],
])('a kept order that %s is told as unknown, and holds up the next one no longer', async (_, kept) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { order, orders } = await openShop({ isRepeatable: false });
  await storage.setItem('order:a pack', kept);
  expect(await order()).toBe('The connection was lost.');
  expect(orders()).toBe(0);
  expect(await order()).toBe('bought');
});
