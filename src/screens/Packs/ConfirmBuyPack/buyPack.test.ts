import { waitFor } from '@testing-library/react-native';
import { queryClient } from '@/data/queryClient';
import { packTemplateKey } from '@/data/queryHooks';
import type { Funds } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { startSignedIn } from '@/testing/startSignedIn';
import { buyPack } from './buyPack';

const PRICE = 250;

stopTheClock();

async function prepare() {
  const { connection, store, user } = await startSignedIn();
  const { catalogue, funds, items } = connection.world;
  const packTemplate = catalogue.packTemplates[0];
  if (!packTemplate) throw new Error('No pack');
  // Those that the user has already are not what was bought.
  const addPack = () => void items.addPack(packTemplate.id, user.id);
  for (const _ of [1, 2]) addPack();
  const owned = () => items.packs.copies(user.id, packTemplate.id);
  const wealth = () => ({ coins: funds.of(user.id).silvercoins, packs: owned().length });
  const openAll = () => {
    for (const pack of [...owned()]) items.packs.remove(pack);
  };
  const change = (amounts: Partial<Funds>) => funds.change(user.id, amounts, 'Meanwhile');
  const purchase = () => store.getState().screens.packs.ConfirmBuyPack;
  const toasts = () => store.getState().notifications.map(({ title, subtitle }) => `${title} ${subtitle}`);
  /** What is told last, once nothing can change any more. */
  const outcome = async () => {
    await waitFor(() => expect(toasts()).not.toEqual([]));
    await jest.advanceTimersByTimeAsync(3 * MINUTE);
    return toasts().at(-1);
  };
  const actions = { addPack, openAll, change };
  return { connection, store, packTemplate, owned, wealth, purchase, toasts, outcome, ...actions };
}

type Prepared = Awaited<ReturnType<typeof prepare>>;

test.each<[name: string, fault: object | undefined, amount: number, bought: boolean, toast: RegExp]>([
  ['one pack', undefined, 1, true, /^Successfully bought pack Your pack has/],
  ['five packs', undefined, 5, true, /^Successfully bought packs Your packs have/],
  ['a refusal', { kind: 'refuse', error: 'Sold out.' }, 1, false, /^Could not buy pack\. Sold out\.$/],
  ['a lost order', { kind: 'drop' }, 2, false, /^Could not buy packs\. .*Nothing has changed/],
  ['a lost answer', { kind: 'lose' }, 2, true, /^Successfully bought packs/],
  ['an answer that is none', { kind: 'garbage' }, 1, false, /^Could not buy pack\. .*Nothing has changed/],
])('%s: paid for once or not at all, and said so', async (_, fault, amount, bought, toast) => {
  const { connection, store, packTemplate, owned, wealth, purchase, outcome } = await prepare();
  const before = wealth();
  if (fault) await connection.dev('fault', { path: 'packs/buy', times: 1, ...fault });
  const template = packTemplateKey(packTemplate.id);
  queryClient.setQueryData(template, packTemplate);

  store.dispatch(buyPack({ packTemplate, amount }));
  expect(await outcome()).toMatch(toast);
  await waitFor(() => expect(purchase()).toMatchObject({ loading: 0, success: bought }));

  const gained = bought ? amount : 0;
  expect(wealth()).toEqual({ coins: before.coins - gained * PRICE, packs: before.packs + gained });
  if (bought) expect(owned().map(({ id }) => id)).toContain(purchase().boughtPackId);
  await waitFor(() => expect(store.getState().auth.funds?.silvercoins).toBe(wealth().coins));
  expect(connection.calls.filter((call) => call.startsWith('POST packs/buy'))).toHaveLength(1);
  // The stock has changed, or had before.
  expect(queryClient.getQueryState(template)?.isInvalidated).toBe(true);
});

test.each<[what: string, kind: string, meanwhile: (started: Prepared) => unknown, toast: RegExp]>([
  ['lost, and a reward comes', 'drop', ({ addPack }) => addPack(), /Nothing has changed/],
  ['lost, and something else is paid', 'drop', ({ change }) => change({ usd: -1 }), /Check if it went/],
  [
    'lost, and a reward brings coins and a pack',
    'drop',
    ({ change, addPack }) => {
      change({ silvercoins: 5 });
      addPack();
    },
    /Check if it went/,
  ],
  ['carried out, and coins come', 'lose', ({ change }) => change({ silvercoins: PRICE }), /^Successfully/],
  ['carried out, and the packs are opened', 'lose', ({ openAll }) => openAll(), /Check if it went/],
])('%s before anybody looks what became of the order', async (_, kind, meanwhile, toast) => {
  const started = await prepare();
  const { connection, store, packTemplate, outcome } = started;
  await connection.dev('fault', { path: 'packs/buy', kind, times: 1 });
  const send = transport.fetch;
  setTransport((input, init) => {
    const answer = send(input, init);
    return String(input).includes('packs/buy') ? answer.finally(() => meanwhile(started)) : answer;
  });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  expect(await outcome()).toMatch(toast);
});

test.each([
  ['loses its answer', 'lose'],
  ['never arrives', 'drop'],
])('the order of a free pack %s: nobody can tell, and nobody claims to', async (_, kind) => {
  const { connection, store, packTemplate, outcome } = await prepare();
  Object.assign(packTemplate, { cost: 0 });
  await connection.dev('fault', { path: 'packs/buy', kind, times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  expect(await outcome()).toMatch(/Check if it went/);
});

test.each([
  ['at another price', PRICE * 2],
  ['at the same price', PRICE],
])('packs of another kind %s don’t pass for those of a lost order', async (_, cost) => {
  const { connection, store, packTemplate, toasts, outcome } = await prepare();
  await connection.dev('fault', { path: 'packs/buy', kind: 'drop', times: 1 });
  const others = connection.world.catalogue.packTemplates[1];
  Object.assign(others ?? {}, { cost, costType: packTemplate.costType });
  for (const [count, kind] of [packTemplate, others, packTemplate].entries()) {
    if (kind) store.dispatch(buyPack({ packTemplate: kind, amount: 1 }));
    await waitFor(() => expect(toasts()).toHaveLength(count + 1));
  }
  expect(toasts()[1]).toMatch(/^Successfully/);
  expect(await outcome()).toMatch(/Check if it went through/);
});

test('an order that was given up after a long wait and came through late stands for the next one', async () => {
  const { store, packTemplate, wealth, toasts } = await prepare();
  const before = wealth();
  const send = transport.fetch;
  let comesLate: (() => Promise<unknown>) | undefined;
  setTransport((input, init) => {
    if (comesLate || !String(input).includes('packs/buy')) return send(input, init);
    comesLate = () => send(input, { ...init, signal: undefined });
    return Promise.reject(Object.assign(new Error('Aborted'), { name: 'AbortError' }));
  });
  store.dispatch(buyPack({ packTemplate, amount: 2 }));
  await waitFor(() => expect(toasts()).toHaveLength(1));
  await comesLate?.();
  // Nobody takes it for another purchase.
  store.dispatch(buyPack({ packTemplate, amount: 2 }));
  await waitFor(() => expect(toasts()[1]).toMatch(/2 × .* earlier order/));
  expect(wealth()).toEqual({ coins: before.coins - 2 * PRICE, packs: before.packs + 2 });
});

test.each([
  ['doesn’t answer', 'drop', /No connection/],
  ['refuses', 'refuse', /^Could not buy pack\. Not now\.$/],
])('nothing is ordered while the service %s what tells of a lost order', async (_, kind, toast) => {
  const { connection, store, packTemplate, wealth, toasts } = await prepare();
  const before = wealth();
  await connection.dev('fault', { path: 'packs/count', kind, error: 'Not now.', times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  expect(wealth()).toEqual(before);
});

test.each([
  ['costs more', { cost: PRICE + 1 }, 0, /^Could not buy pack\. The price has changed\.$/],
  ['costs other coins', { costType: 'deruduvi' }, 0, /The price has changed/],
  ['is on sale', { sale: true, saleCost: 10 }, 1, /^Successfully bought pack/],
])('a pack that %s by now than was shown', async (_, change, bought, toast) => {
  const { store, packTemplate, wealth, toasts } = await prepare();
  const before = wealth();
  const shown = { ...packTemplate };
  Object.assign(packTemplate, change);
  store.dispatch(buyPack({ packTemplate: shown, amount: 1 }));
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  expect(wealth().packs).toBe(before.packs + bought);
});
