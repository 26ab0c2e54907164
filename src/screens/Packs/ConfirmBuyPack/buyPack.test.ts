import { waitFor } from '@testing-library/react-native';
import { queryClient } from '@/data/queryClient';
import { packTemplateKey } from '@/data/queryHooks';
import type { Funds } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { startSignedIn } from '@/testing/startSignedIn';
import { buyPack } from './buyPack';

const PRICE = 250;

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
  const change = (amounts: Partial<Funds>) => funds.change(user.id, amounts, 'Meanwhile');
  const purchase = () => store.getState().screens.packs.ConfirmBuyPack;
  const notices = () => store.getState().notifications.map(({ title, subtitle }) => `${title} ${subtitle}`);
  return { connection, store, packTemplate, owned, addPack, wealth, change, purchase, notices };
}

test.each<[name: string, fault: object | undefined, amount: number, bought: boolean, notice: RegExp]>([
  ['one pack', undefined, 1, true, /^Successfully bought pack Your pack has/],
  ['five packs', undefined, 5, true, /^Successfully bought packs Your packs have/],
  ['a refusal', { kind: 'refuse', error: 'Sold out.' }, 1, false, /^Could not buy pack\. Sold out\.$/],
  ['a lost order', { kind: 'drop' }, 2, false, /^Could not buy packs\. .*Nothing has changed/],
  ['a lost answer', { kind: 'lose' }, 2, true, /^Successfully bought packs/],
  ['an answer that is none', { kind: 'garbage' }, 1, false, /^Could not buy pack\. .*Nothing has changed/],
])('%s: paid for once or not at all, and said so', async (_, fault, amount, bought, notice) => {
  const { connection, store, packTemplate, owned, wealth, purchase, notices } = await prepare();
  const before = wealth();
  const ownedBefore = [...owned()];
  if (fault) await connection.dev('fault', { path: 'packs/buy', times: 1, ...fault });
  const template = packTemplateKey(packTemplate.id);
  queryClient.setQueryData(template, packTemplate);

  store.dispatch(buyPack({ packTemplate, amount, ownedBefore }));
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(notice)]));
  await waitFor(() => expect(purchase()).toMatchObject({ loading: 0, success: bought }));

  const gained = bought ? amount : 0;
  expect(wealth()).toEqual({ coins: before.coins - gained * PRICE, packs: before.packs + gained });
  if (bought) expect(ownedBefore.map(({ id }) => id)).not.toContain(purchase().boughtPackId);
  await waitFor(() => expect(store.getState().auth.funds?.silvercoins).toBe(wealth().coins));
  expect(connection.calls.filter((call) => call.startsWith('POST packs/buy'))).toHaveLength(1);
  // The stock has changed, or had before.
  expect(queryClient.getQueryState(template)?.isInvalidated).toBe(true);
});

test.each([
  ['lost', 'drop', -PRICE, /Nothing has changed/],
  ['carried out', 'lose', PRICE, /^Successfully bought pack/],
])('coins that move meanwhile say nothing of an order that was %s', async (_, kind, coins, notice) => {
  const { connection, store, packTemplate, owned, change, notices } = await prepare();
  const ownedBefore = [...owned()];
  await connection.dev('fault', { path: 'packs/buy', kind, times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1, ownedBefore }));
  change({ silvercoins: coins });
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(notice)]));
});

test('an order that was given up after a long wait and came through late stands for the next one', async () => {
  const { store, packTemplate, owned, wealth, notices } = await prepare();
  const before = wealth();
  const ownedBefore = [...owned()];
  const send = transport.fetch;
  let comesLate: (() => Promise<unknown>) | undefined;
  setTransport((input, init) => {
    if (comesLate || !String(input).includes('packs/buy')) return send(input, init);
    comesLate = () => send(input, { ...init, signal: undefined });
    return Promise.reject(Object.assign(new Error('Aborted'), { name: 'AbortError' }));
  });
  store.dispatch(buyPack({ packTemplate, amount: 2, ownedBefore }));
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/Try again: nothing happens twice/)]));
  await comesLate?.();
  // Nobody takes it for another purchase.
  store.dispatch(buyPack({ packTemplate, amount: 2 }));
  await waitFor(() => expect(notices()[1]).toMatch(/had gone through: 2 × /));
  expect(wealth()).toEqual({ coins: before.coins - 2 * PRICE, packs: before.packs + 2 });
});

test('with fewer new packs than were ordered the outcome stays open, and the user is told to look', async () => {
  const { connection, store, packTemplate, owned, addPack, notices } = await prepare();
  const ownedBefore = [...owned()];
  await connection.dev('fault', { path: 'packs/buy', kind: 'drop' });
  addPack();
  store.dispatch(buyPack({ packTemplate, amount: 2, ownedBefore }));
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/Look whether it went through/)]));
});

test('whoever orders before the own packs are known has them read first', async () => {
  const { connection, store, packTemplate, wealth, notices } = await prepare();
  const before = wealth();
  await connection.dev('fault', { path: 'packs/user', kind: 'drop', times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(/No connection/)]));
  expect(wealth()).toEqual(before);
  await connection.dev('fault', { path: 'packs/buy', kind: 'lose', times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  await waitFor(() => expect(notices()[1]).toMatch(/^Successfully bought pack/));
  expect(wealth()).toEqual({ coins: before.coins - PRICE, packs: before.packs + 1 });
});

test.each([
  ['costs more', { cost: PRICE + 1 }, 0, /^Could not buy pack\. The price has changed\.$/],
  ['costs other coins', { costType: 'deruduvi' }, 0, /The price has changed/],
  ['is on sale', { sale: true, saleCost: 10 }, 1, /^Successfully bought pack/],
])('a pack that %s by now than was shown', async (_, change, bought, notice) => {
  const { store, packTemplate, wealth, notices } = await prepare();
  const before = wealth();
  const shown = { ...packTemplate };
  Object.assign(packTemplate, change);
  store.dispatch(buyPack({ packTemplate: shown, amount: 1 }));
  await waitFor(() => expect(notices()).toEqual([expect.stringMatching(notice)]));
  expect(wealth().packs).toBe(before.packs + bought);
});
