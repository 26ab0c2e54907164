/*
 * Runs purchases against a simulated service and compares what the user ends up with to what the
 * toasts claim. `prepare` signs a user in and returns helpers that read or change the simulated
 * world. A test typically plants a fault, dispatches `buyPack` and waits for toasts; the fault
 * must be in place before the dispatch. Some tests also wrap the transport, to change the world or
 * delay a request at the exact moment between sending and checking.
 */
import { waitFor } from '@testing-library/react-native';
import { queryClient } from '@/data/queryClient';
import { packTemplateKey } from '@/data/queryHooks';
import type { Funds } from '@/data/records';
import { setTransport, transport } from '@/platform/http';
import { MINUTE } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { startSignedIn } from '@/testing/startSignedIn';
import { buyPack } from './buyPack';

/**
 * Has to equal the price of the first pack template in the simulated catalogue, since the expected
 * balances are computed from it.
 */
const PRICE = 250;

// `outcome` advances fake timers by minutes, which works only while the real clock is out of use.
stopTheClock();

async function prepare() {
  const { connection, store, user } = await startSignedIn();
  const { catalogue, funds, items } = connection.world;
  const packTemplate = catalogue.packTemplates[0];
  if (!packTemplate) throw new Error('No pack');
  // The user already has two packs. They must not be mistaken for the bought ones.
  const addPack = () => void items.addPack(packTemplate.id, user.id);
  for (const _ of [1, 2]) addPack();
  // A function and not a list, so that each call sees the packs owned at that moment.
  const owned = () => items.packs.copies(user.id, packTemplate.id);
  // Returns plain numbers, so a result taken before a purchase stays as it was and can be compared
  // with a later one.
  const wealth = () => ({ coins: funds.of(user.id).silvercoins, packs: owned().length });
  // Walks over a copy, because removing packs could change the list during the loop.
  const openAll = () => {
    for (const pack of [...owned()]) items.packs.remove(pack);
  };
  const change = (amounts: Partial<Funds>) => funds.change(user.id, amounts, 'Meanwhile');
  const purchase = () => store.getState().screens.packs.ConfirmBuyPack;
  const toasts = () => store.getState().notifications.map(({ title, subtitle }) => `${title} ${subtitle}`);
  /** Returns the last toast, once the outcome of all purchases is final. */
  const outcome = async () => {
    // A first toast may not be the last word: a later check can add another. So this waits for any
    // toast, lets three minutes pass and only then takes the last one.
    await waitFor(() => expect(toasts()).not.toEqual([]));
    await jest.advanceTimersByTimeAsync(3 * MINUTE);
    return toasts().at(-1);
  };
  const actions = { addPack, openAll, change };
  return { connection, store, packTemplate, owned, wealth, purchase, toasts, outcome, ...actions };
}

type Prepared = Awaited<ReturnType<typeof prepare>>;

// `bought` says whether the service carried out the purchase. After a `drop` it didn't and after a
// `lose` it did, yet the app gets no answer in either case and has to find out by comparing with
// its snapshot.
test.each<[name: string, fault: object | undefined, amount: number, bought: boolean, toast: RegExp]>([
  ['one pack', undefined, 1, true, /^Successfully bought pack Your pack has/],
  ['five packs', undefined, 5, true, /^Successfully bought packs Your packs have/],
  ['a refusal', { kind: 'refuse', error: 'Sold out.' }, 1, false, /^Could not buy pack\. Sold out\.$/],
  ['a lost request', { kind: 'drop' }, 2, false, /^Could not buy packs\. .*nothing has changed/],
  ['a lost response', { kind: 'lose' }, 2, true, /^Successfully bought packs/],
  ['an unreadable response', { kind: 'garbage' }, 1, false, /^Could not buy pack\. .*nothing has changed/],
])('%s: the user pays once or not at all, and a toast says so', async (_, fault, amount, bought, toast) => {
  const { connection, store, packTemplate, owned, wealth, purchase, outcome } = await prepare();
  const before = wealth();
  // Limited to one use, so that only the first purchase request is disturbed.
  if (fault) await connection.dev('fault', { path: 'packs/buy', times: 1, ...fault });
  const template = packTemplateKey(packTemplate.id);
  // Puts the template into the cache first; without an entry there would be nothing to mark as
  // invalidated at the end.
  queryClient.setQueryData(template, packTemplate);

  store.dispatch(buyPack({ packTemplate, amount }));
  expect(await outcome()).toMatch(toast);
  await waitFor(() => expect(purchase()).toMatchObject({ loading: 0, success: bought }));

  const gained = bought ? amount : 0;
  // For five packs, 1250 coins are gone and the count rises from 2 to 7. For a failed purchase
  // both figures are unchanged.
  expect(wealth()).toEqual({ coins: before.coins - gained * PRICE, packs: before.packs + gained });
  // Checks only that the pack is owned: after a lost response the id may be that of an older pack
  // of the same template.
  if (bought) expect(owned().map(({ id }) => id)).toContain(purchase().boughtPackId);
  // The balance held by the app has to catch up with that of the service.
  await waitFor(() => expect(store.getState().auth.funds?.silvercoins).toBe(wealth().coins));
  // After a lost response too, the app has to look for the purchase and not send it again.
  expect(connection.calls.filter((call) => call.startsWith('POST packs/buy'))).toHaveLength(1);
  // The number of packs left in the store may have changed.
  expect(queryClient.getQueryState(template)?.isInvalidated).toBe(true);
});

// `changeWorld` runs after the purchase request and before the app looks for its result. If only a
// pack arrives, there is no new transaction, so the app can be sure that nothing was bought. If
// there is a new transaction but the packs don't fit, it can't be sure.
test.each<[what: string, kind: string, changeWorld: (started: Prepared) => unknown, toast: RegExp]>([
  ['lost, and a reward arrives', 'drop', ({ addPack }) => addPack(), /nothing has changed/],
  ['lost, and something else is paid for', 'drop', ({ change }) => change({ usd: -1 }), /Check if it went/],
  [
    'lost, and a reward brings coins and a pack',
    'drop',
    ({ change, addPack }) => {
      // Together these look much like a purchase of one pack: a new transaction, and 3 packs where
      // there were 2. Only the payment itself, 5 coins received and not 250 spent, shows the
      // difference.
      change({ silvercoins: 5 });
      addPack();
    },
    /Check if it went/,
  ],
  ['processed, and coins arrive', 'lose', ({ change }) => change({ silvercoins: PRICE }), /^Successfully/],
  ['processed, and the packs are opened', 'lose', ({ openAll }) => openAll(), /Check if it went/],
])(
  'the app says only what is certain if a request is %s before it can check',
  async (_, kind, changeWorld, toast) => {
    const started = await prepare();
    const { connection, store, packTemplate, outcome } = started;
    await connection.dev('fault', { path: 'packs/buy', kind, times: 1 });
    // Kept so that the replacement below can still send requests.
    const send = transport.fetch;
    setTransport((input, init) => {
      const response = send(input, init);
      // `finally` runs after a failure as well as a response, and the app gets the result only
      // once the world has changed.
      return String(input).includes('packs/buy') ? response.finally(() => changeWorld(started)) : response;
    });
    store.dispatch(buyPack({ packTemplate, amount: 1 }));
    expect(await outcome()).toMatch(toast);
  },
);

// A missing transaction proves nothing for a free pack, as it may not be listed. So both faults
// lead to the same careful answer.
test.each([
  ['response', 'lose'],
  ['request', 'drop'],
])('if the %s for a free pack is lost, the user is asked to check', async (_, kind) => {
  const { connection, store, packTemplate, outcome } = await prepare();
  // Changes the service's own template, so the price in the snapshot is 0 as well.
  Object.assign(packTemplate, { cost: 0 });
  await connection.dev('fault', { path: 'packs/buy', kind, times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  expect(await outcome()).toMatch(/Check if it went/);
});

test.each([
  ['at another price', PRICE * 2],
  ['at the same price', PRICE],
])('packs of another kind %s aren’t mistaken for those of a lost request', async (_, cost) => {
  const { connection, store, packTemplate, toasts, outcome } = await prepare();
  await connection.dev('fault', { path: 'packs/buy', kind: 'drop', times: 1 });
  const others = connection.world.catalogue.packTemplates[1];
  // With the same currency and, in the second case, the same price, the payment for the other kind
  // looks just like the one that the lost request would have made.
  Object.assign(others ?? {}, { cost, costType: packTemplate.costType });
  // Orders the first kind, whose request is dropped, then the other kind, then the first kind
  // again.
  for (const [count, kind] of [packTemplate, others, packTemplate].entries()) {
    if (kind) store.dispatch(buyPack({ packTemplate: kind, amount: 1 }));
    // Waits for one more toast after each order, so that the next order starts only when the
    // previous one has been reported.
    await waitFor(() => expect(toasts()).toHaveLength(count + 1));
  }
  // The second toast belongs to the other kind, which the fault no longer affects.
  expect(toasts()[1]).toMatch(/^Successfully/);
  expect(await outcome()).toMatch(/Check if it went through/);
});

test('if a purchase arrives after its request has timed out, the next press doesn’t buy again', async () => {
  const { store, packTemplate, wealth, toasts } = await prepare();
  const before = wealth();
  const send = transport.fetch;
  // Holds the delayed request and also marks that it has been caught: once this is set, later
  // requests pass through.
  let arriveLate: (() => Promise<unknown>) | undefined;
  setTransport((input, init) => {
    if (arriveLate || !String(input).includes('packs/buy')) return send(input, init);
    // Drops the abort signal, which may have fired by the time the request is finally sent.
    arriveLate = () => send(input, { ...init, signal: undefined });
    // Rejects with the error name of an aborted request, so the app sees a timeout while the
    // service has seen nothing yet.
    return Promise.reject(Object.assign(new Error('Aborted'), { name: 'AbortError' }));
  });
  store.dispatch(buyPack({ packTemplate, amount: 2 }));
  await waitFor(() => expect(toasts()).toHaveLength(1));
  // The service processes the first purchase only now, after the app has reported on it.
  await arriveLate?.();
  // The same purchase again: it finds the first one.
  store.dispatch(buyPack({ packTemplate, amount: 2 }));
  await waitFor(() => expect(toasts()[1]).toMatch(/2 × .* first try/));
  // Two presses for 2 packs cost 500 coins once, and the count rises from 2 to 4, not to 6.
  expect(wealth()).toEqual({ coins: before.coins - 2 * PRICE, packs: before.packs + 2 });
});

test('if the user orders another number of packs while a purchase is pending, the toast says how many were bought', async () => {
  const { connection, store, packTemplate, toasts, outcome } = await prepare();
  await connection.dev('fault', { path: 'packs/buy', kind: 'late', seconds: 20, times: 1 });
  // Expects one toast after the order of 2 and two toasts after the order of 1, because `3 -
  // amount` gives 1 and then 2.
  for (const amount of [2, 1]) {
    store.dispatch(buyPack({ packTemplate, amount }));
    await waitFor(() => expect(toasts()).toHaveLength(3 - amount));
  }
  // The last order was for 1 pack, but the toast has to name the 2 that were bought.
  expect(await outcome()).toMatch(/^Successfully bought packs 2 × /);
});

test.each([
  ['doesn’t respond', 'drop', /No connection/],
  ['refuses', 'refuse', /^Could not buy pack\. Not now\.$/],
])('nothing is bought if the service %s when the app takes its snapshot', async (_, kind, toast) => {
  const { connection, store, packTemplate, wealth, toasts } = await prepare();
  const before = wealth();
  // The count of packs is part of the snapshot, which is taken before the purchase is sent.
  // Without a snapshot a lost answer couldn't be judged later, so the order stops here.
  await connection.dev('fault', { path: 'packs/count', kind, error: 'Not now.', times: 1 });
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  // Compares the whole list, so a second toast would fail the test too.
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  expect(wealth()).toEqual(before);
});

// The number is how many packs are gained. One coin more or another currency stops the purchase,
// while a lower price lets it through.
test.each([
  ['costs more than shown', { cost: PRICE + 1 }, 0, /^Could not buy pack\. The price has changed\.$/],
  ['costs other coins than shown', { costType: 'deruduvi' }, 0, /The price has changed/],
  ['has gone on sale', { sale: true, saleCost: 10 }, 1, /^Successfully bought pack/],
])('the user never pays more than shown for a pack that %s', async (_, change, bought, toast) => {
  const { store, packTemplate, wealth, toasts } = await prepare();
  const before = wealth();
  const shown = { ...packTemplate };
  // The copy above keeps the old terms, as a dialog would that was opened before the change.
  Object.assign(packTemplate, change);
  store.dispatch(buyPack({ packTemplate: shown, amount: 1 }));
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  expect(wealth().packs).toBe(before.packs + bought);
});
