/*
 * Runs the purchase flow end to end against a simulated store and service: `buy` dispatches
 * `purchaseProduct`, a mocked `Alert.alert` presses a checkout button, and the tests then look at
 * the posts sent, the service's balance, the toasts and the saved receipts. `start` signs a user
 * in and returns the helpers for all of this. Faults set on the connection make the service refuse
 * or lose requests, which drives the retries. Set `checkoutChoice` and the faults before calling
 * `buy`, because the checkout is answered as soon as it opens.
 */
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
import { pendingReceipts } from './pendingReceipts';
import { purchaseProduct } from './purchaseProduct';

// Use the browser's simulated store, and delays that end before `waitFor` gives up.
jest.mock('@/platform/purchases', () => ({
  __esModule: true,
  ...jest.requireActual('@/platform/purchases.web'),
}));
// With these values the retries wait 100, 200, 400, 800 and 1500 ms, 3000 ms in all, and the
// checkout times out after 6000 ms. Advancing the clock by one `MINUTE` therefore outlasts a full
// round of retries.
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 100, MINUTE: 6000 }));

stopTheClock();

const COINS = 'nuvra.500_silver_coins';
/**
 * `creditRequestOf` picks this path when `platformName` is 'ios', so the post counts and the
 * faults below depend on that platform.
 */
const POST = 'POST balance/apple/iap';

/** The button that the user presses in the store's checkout. */
let checkoutChoice: string;
beforeEach(() => {
  checkoutChoice = 'Pay';
  // Clears the recorded calls, so that `toHaveBeenCalledTimes` counts from zero in each test.
  jest.clearAllMocks();
  for (const level of ['log', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => undefined);
  // Presses the chosen button the moment the checkout opens. A label that no button has leaves the
  // checkout open.
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    buttons?.find(({ text }) => text === checkoutChoice)?.onPress?.();
  });
});

async function start() {
  const started = await startSignedIn();
  const { connection, user } = started;
  // `restart` replaces this store, so the helpers read the variable at the time of the call
  // instead of handing out the store itself.
  let store: AppStore = started.store;
  // The balance as the service knows it. `funds` below reads the app's copy, which lags behind
  // until it is refetched.
  const silver = () => connection.world.funds.of(user.id).silvercoins;
  const signIn = (response: LoginResponse) => {
    store.dispatch(saveLoginJWT({ ...response, tokenExpires: undefined }));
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
    toastTitles: () => store.getState().notifications.map(({ title }) => title),
    onChange: (listener: () => void) => store.subscribe(listener),
    funds: () => store.getState().auth.funds,
    payments: () => Object.values(store.getState().screens.funds.Home.payments).map(({ state }) => state),
    signOut: () => {
      store.dispatch(logout());
      return waitFor(() => expect(store.getState().auth.user).toBeUndefined());
    },
    signIn: async (account?: typeof RIVAL) => signIn(await connection.signIn(account)),
    // A new store starts without toasts or payment states, while the saved receipts and the
    // connection stay. That is why `posts` keeps counting across restarts.
    restart: async () => {
      store = buildScreenRegistry(sections);
      signIn(await connection.signIn());
    },
  };
}

/**
 * Without `times`, the service keeps refusing until 'clear-faults' is sent.
 */
const refuse = (times?: number) => ({ path: 'balance/apple/iap', kind: 'refuse', error: 'Not now.', times });

test('a purchase is credited and finished, and the balance is refetched', async () => {
  const { buy, silver, before, toastTitles, funds, posts, user } = await start();
  buy();
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase successful']));
  // These are the breadcrumbs that `purchaseProduct` leaves, in order, and they must match its
  // strings letter for letter.
  expect(jest.mocked(console.log).mock.calls.flat().slice(0, 3)).toEqual([
    'Purchase Started',
    'Purchase Response From Apple',
    'Purchase Succeded',
  ]);
  expect([silver(), posts()]).toEqual([before + 500, 1]);
  await waitFor(() => expect(funds()?.silvercoins).toBe(before + 500));
  // The receipt is removed after the success toast has been added, so wait for that before buying
  // again.
  await waitFor(async () => expect(await pendingReceipts.of(user.id)).toEqual([]));
  // The store doesn't sell a product again until its last purchase is finished.
  buy();
  await waitFor(() => expect(silver()).toBe(before + 1000));
});

test.each([
  ['Cancel', 'Purchase cancelled'],
  ['Fail', 'Purchase cancelled'],
])('after "%s" in the checkout, nothing is sent to the service', async (choice, toast) => {
  const { buy, toastTitles, posts } = await start();
  checkoutChoice = choice;
  buy();
  await waitFor(() => expect(toastTitles()).toEqual([toast]));
  expect(posts()).toBe(0);
});

test('if the phone doesn’t allow purchases, a toast mentions its restrictions', async () => {
  const { buy, toasts, posts } = await start();
  // The outcome 'notAllowed' shares its title with 'cancelled', so the check below looks at the
  // subtitle.
  jest.spyOn(purchases, 'buyProduct').mockResolvedValueOnce('notAllowed');
  buy();
  await waitFor(() => expect(toasts()).toMatchObject([{ subtitle: expect.stringMatching(/restrictions/) }]));
  expect(posts()).toBe(0);
});

test('a purchase that needs approval is credited once approved, and the product isn’t sold again before', async () => {
  const { buy, toastTitles, silver, before, posts, onChange } = await start();
  // Notes how many posts had been sent when each title first appeared. A `Map` keeps insertion
  // order, so comparing its entries also checks the order of the toasts.
  const postsWhen = new Map<unknown, number>();
  onChange(() => {
    for (const title of toastTitles()) if (!postsWhen.has(title)) postsWhen.set(title, posts());
  });
  checkoutChoice = 'Approve later';
  buy();
  await waitFor(() => expect(toastTitles()).toContain('Waiting for approval'));
  buy();
  await waitFor(() => expect(toastTitles()).toContain('Purchase successful'));
  expect([...postsWhen]).toEqual([
    ['Waiting for approval', 0],
    ['Can’t buy this again yet', 0],
    ['Purchase successful', 1],
  ]);
  // The second `buy` ended as 'owned' without opening another checkout.
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  expect(silver()).toBe(before + 500);
});

test.each([
  ['refusals', refuse(2), 3],
  ['a lost response', { ...refuse(1), kind: 'lose' }, 2],
])('after %s, the receipt is sent again, and credited once', async (_, fault, count) => {
  const { connection, buy, toastTitles, silver, before, posts } = await start();
  await connection.dev('fault', fault);
  buy();
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase successful']));
  // Two refusals and a success make 3 posts; one lost response and a repeat make 2. The balance
  // rises by 500 either way, not by 500 per post.
  expect([silver(), posts()]).toEqual([before + 500, count]);
});

test('a receipt that is always refused is reported once, and sent again at each start and by BUY', async () => {
  const { connection, buy, toastTitles, silver, before, posts, restart } = await start();
  await connection.dev('fault', refuse());
  buy();
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase unsuccessful']));
  // The first try and the five retries.
  expect(posts()).toBe(6);

  await restart();
  await waitFor(() => expect(posts()).toBe(12));
  await jest.advanceTimersByTimeAsync(MINUTE);
  // The saved `isTold` survives the restart, so this second failed round adds no toast.
  expect(toastTitles()).toEqual([]);

  // After BUY, the outcome is reported even if it was before. Only the toast of the last try stays.
  buy();
  await waitFor(() => expect(posts()).toBe(18));
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase unsuccessful']));
  buy();
  // `creditReceipt` closes the toast that is still open before it sends again, so the list is
  // empty for a while and the next toast is a new one.
  await waitFor(() => expect(toastTitles()).toEqual([]));
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase unsuccessful']));

  await connection.dev('clear-faults');
  buy();
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase successful']));
  expect(silver()).toBe(before + 500);
  expect(Alert.alert).toHaveBeenCalledTimes(1);

  await restart();
  await jest.advanceTimersByTimeAsync(MINUTE);
  // Four refused rounds of 6 posts and one accepted post make 25. The last restart adds none, as
  // the receipt is gone by then.
  expect([posts(), silver()]).toEqual([25, before + 500]);
});

test('a refunded product can be bought again, but its receipt is kept while the store can’t be reached', async () => {
  const { connection, buy, toastTitles, silver, before, user, payments } = await start();
  await connection.dev('fault', refuse());
  buy();
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase unsuccessful']));
  const [receipt] = await pendingReceipts.of(user.id);
  // Finishing the purchase behind the app's back makes the store forget it, as it would after a
  // refund, while the saved receipt stays.
  if (receipt) await purchases.finishPurchase(receipt);
  // `findReceipt` treats a failed check as unfinished, so the next `buy` sends the old receipt
  // again and opens no checkout.
  jest.spyOn(purchases, 'isUnfinished').mockRejectedValueOnce(new Error('No connection'));
  buy();
  await waitFor(() => expect(toastTitles()).toEqual([]));
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase unsuccessful']));
  await connection.dev('clear-faults');
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(2));
  await waitFor(() => expect(silver()).toBe(before + 500));
  // The product's tile no longer says that it is paid.
  await waitFor(() => expect(payments()).toEqual(['refunded', 'credited']));
});

test('if a purchase couldn’t be finished in the store, that is done before the next one', async () => {
  const { buy, silver, before, posts, user } = await start();
  jest.spyOn(purchases, 'finishPurchase').mockRejectedValueOnce(new Error('No connection'));
  buy();
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  expect(await pendingReceipts.of(user.id)).toMatchObject([{ isCredited: true }]);
  buy();
  await waitFor(() => expect(silver()).toBe(before + 1000));
  await waitFor(async () => expect(await pendingReceipts.of(user.id)).toEqual([]));
  // One post per purchase: the second `buy` finishes the credited receipt first and doesn't send
  // it again.
  expect(posts()).toBe(2);
});

test('a product whose purchase was finished during another checkout can be bought again', async () => {
  const { connection, buy, silver, before, toastTitles, user } = await start();
  // The fifth post succeeds, 1500 ms after the first refusal, which leaves time to open the second
  // checkout.
  await connection.dev('fault', refuse(4));
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1));
  checkoutChoice = 'nothing yet';
  buy('nuvra.5_dollars');
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase successful']));
  await waitFor(async () => expect(await pendingReceipts.of(user.id)).toEqual([]));
  // Presses 'Pay' by hand in the checkout that was left open.
  const [, , buttons] = jest.mocked(Alert.alert).mock.lastCall ?? [];
  buttons?.find(({ text }) => text === 'Pay')?.onPress?.();
  await waitFor(() => expect(toastTitles()).toHaveLength(2));

  checkoutChoice = 'Pay';
  buy();
  await waitFor(() => expect(silver()).toBe(before + 1000));
});

test('if only one of two purchases was credited, the other is credited after the next sign-in', async () => {
  const { connection, buy, silver, before, toastTitles, signOut, signIn, user } = await start();
  await connection.dev('fault', refuse(1));
  const answer = holdNextAnswer('balance/apple/iap');
  buy();
  await waitFor(async () => expect(await pendingReceipts.of(user.id)).toHaveLength(1));
  // Saving this purchase goes through all pending receipts, but the first is still 'sending', so
  // `creditReceipt` skips it.
  buy('nuvra.5_dollars');
  await waitFor(() => expect(toastTitles()).toEqual(['Purchase successful']));
  await waitFor(async () => expect(await pendingReceipts.of(user.id)).toMatchObject([{ identifier: COINS }]));
  await signOut();
  answer();
  // The other product adds no silver coins, so an unchanged balance shows that the first purchase
  // is still uncredited.
  expect(silver()).toBe(before);
  await signIn();
  await waitFor(() => expect(silver()).toBe(before + 500));
});

test('if the store never responds, the user can try again after a while', async () => {
  const { buy } = await start();
  checkoutChoice = 'nothing';
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(1));
  // Ignored, because `productInCheckout` is still set. The timeout clears it later, and the
  // ignored press isn't made up for.
  buy();
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(Alert.alert).toHaveBeenCalledTimes(1);
  buy();
  await waitFor(() => expect(Alert.alert).toHaveBeenCalledTimes(2));
});

test('a receipt is kept after signing out, and only its buyer’s account sends it', async () => {
  const { connection, buy, silver, before, posts, signOut, signIn } = await start();
  await connection.dev('fault', refuse());
  buy();
  await waitFor(() => expect(posts()).toBeGreaterThan(0));
  await signOut();
  await connection.dev('clear-faults');

  // The faults are cleared by now, so a receipt sent from the wrong account could be accepted. The
  // unchanged count shows that none was sent.
  const sent = posts();
  await signIn(RIVAL);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect(posts()).toBe(sent);
  await signOut();

  await signIn();
  await waitFor(() => expect(silver()).toBe(before + 500));
});
