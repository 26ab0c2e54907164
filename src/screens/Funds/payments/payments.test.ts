import { RIVAL } from '@service/world/seedUsers';
import { waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { logout, saveLoginJWT } from '@/core/session/operations';
import type { AppStore } from '@/core/store';
import type { LoginResponse } from '@/data/records';
import * as purchases from '@/platform/purchases';
import { MINUTE } from '@/platform/time';
import { sections } from '@/screens/sections';
import { stopTheClock } from '@/testing/clock';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { startSignedIn } from '@/testing/startSignedIn';
import { keptReceipts } from './keptReceipts';
import { purchaseProduct } from './purchaseProduct';

// The browser's stand-in store, and pauses that are over before `waitFor` gives up.
jest.mock('@/platform/purchases', () => ({
  __esModule: true,
  ...jest.requireActual('@/platform/purchases.web'),
}));
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 100, MINUTE: 6000 }));

stopTheClock();

const COINS = 'nuvra.500_silver_coins';
const POST = 'POST balance/apple/iap';

/** What whoever buys does at the till. */
let atTill: string;
beforeEach(() => {
  atTill = 'Pay';
  jest.clearAllMocks();
  for (const level of ['log', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => undefined);
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === atTill)?.onPress?.();
  });
});

async function start() {
  const started = await startSignedIn();
  const { connection, user } = started;
  let store: AppStore = started.store;
  const silver = () => connection.world.funds.of(user.id).silvercoins;
  const signIn = (answer: LoginResponse) => {
    store.dispatch(saveLoginJWT({ ...answer, tokenExpires: undefined }));
    store.dispatch(fromScreens.preloadSections());
  };
  store.dispatch(fromScreens.preloadSections());
  return {
    connection,
    user,
    silver,
    before: silver(),
    buy: (identifier = COINS) => store.dispatch(purchaseProduct({ identifier })),
    posts: () => connection.calls.filter((call) => call.startsWith(POST)).length,
    toasts: () => store.getState().notifications,
    said: () => store.getState().notifications.map(({ title }) => title),
    onChange: (listener: () => void) => store.subscribe(listener),
    funds: () => store.getState().auth.funds,
    payments: () => Object.values(store.getState().screens.funds.Home.payments).map(({ state }) => state),
    signOut: () => {
      store.dispatch(logout());
      return waitFor(() => expect(store.getState().auth.user).toBeUndefined());
    },
    signIn: async (account?: typeof RIVAL) => signIn(await connection.signIn(account)),
    /** Closes the app and opens it again. */
    restart: async () => {
      store = buildScreenRegistry(sections);
      signIn(await connection.signIn());
    },
  };
}

const refuse = (times?: number) => ({ path: 'balance/apple/iap', kind: 'refuse', error: 'Not now.', times });

test('a purchase is credited, told and finished, and the balance is read again', async () => {
  const { buy, silver, before, said, funds, posts, user } = await start();
  buy();
  await waitFor(() => expect(said()).toEqual(['Purchase successful']));
  expect([silver(), posts()]).toEqual([before + 500, 1]);
  await waitFor(() => expect(funds()?.silvercoins).toBe(before + 500));
  await waitFor(async () => expect(await keptReceipts.of(user.id)).toEqual([]));
  // The store sells the next one only once the first is finished.
  buy();
  await waitFor(() => expect(silver()).toBe(before + 1000));
});

test.each([
  ['Cancel', 'Purchase cancelled'],
  ['Fail', 'Purchase cancelled'],
])('after "%s" nothing is posted', async (choice, toast) => {
  const { buy, said, posts } = await start();
  atTill = choice;
  buy();
  await waitFor(() => expect(said()).toEqual([toast]));
  expect(posts()).toBe(0);
});

test('a phone that may not buy says where to look', async () => {
  const { buy, toasts, posts } = await start();
  jest.spyOn(purchases, 'buyProduct').mockResolvedValueOnce('notAllowed');
  buy();
  await waitFor(() => expect(toasts()).toMatchObject([{ subtitle: expect.stringMatching(/restrictions/) }]));
  expect(posts()).toBe(0);
});

test('what is approved later is credited then, and not sold again before', async () => {
  const { buy, said, silver, before, posts, onChange } = await start();
  const postsWhen = new Map<unknown, number>();
  onChange(() => {
    for (const title of said()) if (!postsWhen.has(title)) postsWhen.set(title, posts());
  });
  atTill = 'Approve later';
  buy();
  await waitFor(() => expect(said()).toContain('Waiting for approval'));
  buy();
  await waitFor(() => expect(said()).toContain('Purchase successful'));
  expect([...postsWhen]).toEqual([
    ['Waiting for approval', 0],
    ['Still processing', 0],
    ['Purchase successful', 1],
  ]);
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  expect(silver()).toBe(before + 500);
});

test.each([
  ['refusals', refuse(2), 3],
  ['a lost answer', { ...refuse(1), kind: 'lose' }, 2],
])('after %s the receipt is posted again, and credited once', async (_, fault, count) => {
  const { connection, buy, said, silver, before, posts } = await start();
  await connection.dev('fault', fault);
  buy();
  await waitFor(() => expect(said()).toEqual(['Purchase successful']));
  expect([silver(), posts()]).toEqual([before + 500, count]);
});

test('a receipt that is always refused is told of once and tried at each start; BUY sends it too', async () => {
  const { connection, buy, said, silver, before, posts, restart } = await start();
  await connection.dev('fault', refuse());
  buy();
  await waitFor(() => expect(said()).toEqual(['Purchase unsuccessful']));
  expect(posts()).toBe(6);

  await restart();
  await waitFor(() => expect(posts()).toBe(12));
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(said()).toEqual([]);

  // Whoever asks hears how it ends, and of each try only the last word stays.
  buy();
  await waitFor(() => expect(posts()).toBe(18));
  await waitFor(() => expect(said()).toEqual(['Purchase unsuccessful']));
  buy();
  await waitFor(() => expect(said()).toEqual([]));
  await waitFor(() => expect(said()).toEqual(['Purchase unsuccessful']));

  await connection.dev('clear-faults');
  buy();
  await waitFor(() => expect(said()).toEqual(['Purchase successful']));
  expect(silver()).toBe(before + 500);
  expect(Alert.alert).toHaveBeenCalledTimes(1);

  await restart();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect([posts(), silver()]).toEqual([25, before + 500]);
});

test('what the store has refunded is sold again; while it can’t be asked the receipt stays', async () => {
  const { connection, buy, said, silver, before, user, payments } = await start();
  await connection.dev('fault', refuse());
  buy();
  await waitFor(() => expect(said()).toEqual(['Purchase unsuccessful']));
  const [receipt] = await keptReceipts.of(user.id);
  if (receipt) await purchases.finishPurchase(receipt);
  jest.spyOn(purchases, 'isUnfinished').mockRejectedValueOnce(new Error('No connection'));
  buy();
  await waitFor(() => expect(said()).toEqual([]));
  await waitFor(() => expect(said()).toEqual(['Purchase unsuccessful']));
  await connection.dev('clear-faults');
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(2));
  await waitFor(() => expect(silver()).toBe(before + 500));
  // Its tile no longer says that something paid for is on its way.
  await waitFor(() => expect(payments()).toEqual(['refunded', 'credited']));
});

test('a store that didn’t hear of the credit hears of it before the next purchase', async () => {
  const { buy, silver, before, posts, user } = await start();
  jest.spyOn(purchases, 'finishPurchase').mockRejectedValueOnce(new Error('No connection'));
  buy();
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  expect(await keptReceipts.of(user.id)).toMatchObject([{ isCredited: true }]);
  buy();
  await waitFor(() => expect(silver()).toBe(before + 1000));
  await waitFor(async () => expect(await keptReceipts.of(user.id)).toEqual([]));
  expect(posts()).toBe(2);
});

test('what is finished while the till is open for something else is sold again afterwards', async () => {
  const { connection, buy, silver, before, said, user } = await start();
  await connection.dev('fault', refuse(4));
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1));
  atTill = 'nothing yet';
  buy('nuvra.5_dollars');
  await waitFor(() => expect(said()).toEqual(['Purchase successful']));
  await waitFor(async () => expect(await keptReceipts.of(user.id)).toEqual([]));
  const [, , buttons] = jest.mocked(Alert.alert).mock.lastCall ?? [];
  buttons?.find(({ text }) => text === 'Pay')?.onPress?.();
  await waitFor(() => expect(said()).toHaveLength(2));

  atTill = 'Pay';
  buy();
  await waitFor(() => expect(silver()).toBe(before + 1000));
});

test('crediting one of two purchases leaves the other to be credited after the next sign-in', async () => {
  const { connection, buy, silver, before, said, signOut, signIn, user } = await start();
  await connection.dev('fault', refuse(1));
  const answer = holdNextAnswer('balance/apple/iap');
  buy();
  await waitFor(async () => expect(await keptReceipts.of(user.id)).toHaveLength(1));
  buy('nuvra.5_dollars');
  await waitFor(() => expect(said()).toEqual(['Purchase successful']));
  await waitFor(async () => expect(await keptReceipts.of(user.id)).toMatchObject([{ identifier: COINS }]));
  await signOut();
  answer();
  expect(silver()).toBe(before);
  await signIn();
  await waitFor(() => expect(silver()).toBe(before + 500));
});

test('a store that never answers doesn’t keep its till closed', async () => {
  const { buy } = await start();
  atTill = 'nothing';
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1));
  buy();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(2));
});

test('a receipt outlives signing out, and only its buyer’s account sends it', async () => {
  const { connection, buy, silver, before, posts, signOut, signIn } = await start();
  await connection.dev('fault', refuse());
  buy();
  await waitFor(() => expect(posts()).toBeGreaterThan(0));
  await signOut();
  await connection.dev('clear-faults');

  const sent = posts();
  await signIn(RIVAL);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(posts()).toBe(sent);
  await signOut();

  await signIn();
  await waitFor(() => expect(silver()).toBe(before + 500));
});
