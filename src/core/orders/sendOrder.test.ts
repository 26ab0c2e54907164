/*
 * Presses a button that sends an order, while the simulated service, the connection or the phone's
 * clock misbehaves, and checks what the user is told and how many orders and packs result. The
 * order that `openShop` builds has a fixed name, so a second press by the same user meets the
 * record that the first one saved. An outcome reaches the tests through `hear` and `wait`, either
 * from the press itself or from a later check in the background. Many tests end with a long wait
 * that must stay silent, or with a count of requests, to rule out a second report or a second
 * purchase.
 */
import { DEMO, RIVAL } from '@service/world/seedUsers';
import { onlineManager } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { saveLoginJWT } from '@/core/session/operations';
import { LOGOUT, REFRESH_JWT } from '@/core/session/slice';
import { dataOf } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState } from '@/core/slices/helpers';
import type { Pack } from '@/data/records';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import type { AppAction } from '@/network/types';
import { secondsToUtcDate } from '@/platform/dates';
import { setTransport, transport } from '@/platform/http';
import { HOUR, MINUTE, SECOND } from '@/platform/time';
import { buyPack } from '@/screens/Packs/ConfirmBuyPack/buyPack';
import { stopTheClock } from '@/testing/clock';
import { holdNextCall } from '@/testing/holdNextAnswer';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { done, NOT_DONE, UNKNOWN } from './finding';
import type { Order } from './order';
import { pendingOrders } from './pendingOrders';
import { reportOutcome } from './reportOutcome';
import { sendOrder } from './sendOrder';

/**
 * `sendOrder` shows its loading state through this slice. The name has to lead to
 * `screens.packs.Home` in the store, where `isBusy` reads the counter.
 */
const slice = createScreenSlice({ name: 'nuvramobile/screens/packs/home', initialState, reducers: {} });

const PENDING = 'No answer yet.';
const NOT_ARRIVED = 'It didn’t go through, and nothing has changed.';

stopTheClock();

/** A shop, and `order`, which buys a pack there. */
async function openShop() {
  const { connection, store, user } = await startSignedIn();
  const { catalogue, items } = connection.world;
  const template = catalogue.packTemplates.find(({ name }) => name === 'Season 2022 Pack');
  if (!template) throw new Error('No pack');
  const owned = () => items.packs.copies(user.id, template.id).map(({ id }) => id);
  // The user owns a copy from the start, so `reconcile` can't succeed just because a pack is
  // there. It has to compare ids. `start` is counted afterwards, so `bought` leaves this copy out.
  items.addPack(template.id, user.id);
  const start = owned().length;
  const { tell, ...ears } = listenTo(store);

  const order = () => {
    // Taken anew at each press, but a check of an earlier order gets the saved snapshot. If a lost
    // order has added a pack since, this list already contains it, while the saved one doesn't.
    const before = owned();
    store.dispatch(
      sendOrder<number[], number[]>({
        slice,
        kind: 'buy packs',
        name: 'a pack',
        snapshot: before,
        request: {
          method: 'POST',
          url: 'packs/buy',
          body: JSON.stringify({ packTemplateId: template.id, amount: 1 }),
        },
        reconcile: async (ask, known) => {
          const page = dataOf(
            await ask<{ packs: Pack[] }>({ url: 'packs/user', query: { categoryId: 1, page: 1 } }),
          );
          // Without a page, nothing is known. `NOT_DONE` would be wrong here: once the order's
          // time is over, it lets the next press send a second order.
          if (!page) return UNKNOWN;
          const ids = page.packs.flatMap(({ id, packTemplate }) =>
            packTemplate.id === template.id && !known.includes(id) ? id : [],
          );
          return ids.length > 0 ? done(ids) : NOT_DONE;
        },
        // For a normal answer `found` is undefined, and the result is 'bought'. Otherwise it is
        // 'bought earlier' or 'bought later', which shows who found out.
        onDone: (_, __, found) => () => tell(['bought', found].join(' ').trim()),
        failedTitle: 'Not bought',
      }),
    );
  };
  // By default the same user as at the start, so that the key of a saved order, which begins with
  // the user's id, fits again after a sign-out.
  const signIn = async (who = DEMO) => {
    const session = await connection.signIn(who);
    store.dispatch(saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }));
  };
  // Also counts a request that a fault has dropped: after a broken connection the number is 1, not
  // 0.
  const ordered = () => connection.calls.filter((call) => call.startsWith('POST packs/buy')).length;
  return {
    store,
    connection,
    order,
    ...ears,
    user,
    signIn,
    ordered,
    owned,
    bought: () => owned().length - start,
  };
}

const isBusy = ({ store }: Awaited<ReturnType<typeof openShop>>) =>
  store.getState().screens.packs.Home.loading > 0;

// `onDone` can fail when it is called or when the thunk that it returns runs. `reportSuccess` has
// to catch both, so it awaits the dispatch inside its `try`.
test.each<[where: string, onDone: (tell: () => never) => AppAction]>([
  ['`onDone`', (tell) => tell()],
  ['its thunk', (tell) => () => tell()],
])(
  'if %s fails because the response lacks a field, the order is still reported as done',
  async (_, onDone) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { store } = await startSignedIn();
    const { hear } = listenTo(store);
    const tell = () => {
      throw new TypeError('No pack');
    };
    const request = { url: 'user/funds' };
    store.dispatch(
      sendOrder({
        slice,
        kind: 'buy packs',
        name: 'x',
        request,
        // A check would say that nothing was bought, so the success message can only stem from the
        // answer to the request.
        reconcile: async () => NOT_DONE,
        onDone: () => onDone(tell),
      }),
    );
    expect(await hear()).toMatch(/^It went through/);
  },
);

test('if the snapshot can’t be taken, nothing is sent and the screen stops loading', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const shop = await openShop();
  const send = transport.fetch;
  // The answer counts as a success but has no data, so the snapshot of `buyPack` can't be made
  // from it. Other requests pass through unchanged.
  setTransport(async (input, init) =>
    String(input).includes('packs/count') ? Response.json({ success: true, data: null }) : send(input, init),
  );
  const [packTemplate] = shop.connection.world.catalogue.packTemplates;
  if (!packTemplate) throw new Error('No pack');
  shop.store.dispatch(buyPack({ packTemplate, amount: 1 }));
  expect(await shop.hear()).toContain('Could not buy pack.');
  // The message can be heard slightly before the loading state ends.
  await shop.wait(1);
  expect(shop.store.getState().screens.packs.ConfirmBuyPack.loading).toBe(0);
  expect(shop.ordered()).toBe(0);
});

test('the order is saved before it is sent, and its screen loads until it is settled', async () => {
  const shop = await openShop();
  const name = `${shop.user.id}: a pack` as const;
  const send = transport.fetch;
  const seen: unknown[] = [];
  setTransport(async (input, init) => {
    // Looks at the phone's storage before passing the request on. If the order were saved later,
    // an app that is closed during the request would know nothing of it after a restart.
    if (String(input).includes('packs/buy')) seen.push(await pendingOrders.find(name), isBusy(shop));
    return send(input, init);
  });
  shop.order();
  expect(isBusy(shop)).toBe(true);
  expect(await shop.hear()).toBe('bought');
  expect(seen).toEqual([expect.objectContaining({ note: expect.any(Array) }), true]);
  expect(await pendingOrders.find(name)).toBeUndefined();
  await shop.wait(1);
  expect(isBusy(shop)).toBe(false);
});

// `secondsOpen` is how long the service may still process the order after the failure. With 0, the
// outcome is certain, and the next press sends a new order at once.
test.each<[what: string, fault: object, told: string, secondsOpen: number]>([
  ['a broken connection', { kind: 'drop' }, PENDING, 15],
  ['a gateway’s error page', { kind: 'garbage' }, PENDING, 120],
  ['an error of the service', { status: 500 }, PENDING, 120],
  ['a service that is down', { status: 503, error: 'Closed.' }, 'Not bought: Closed.', 0],
  ['a service that is overloaded', { status: 429, error: 'Wait.' }, 'Not bought: Wait.', 0],
  ['a refusal', { error: 'Sold out.' }, 'Not bought: Sold out.', 0],
])(
  'after %s, the next press sends a new order only once the last one can’t arrive anymore',
  async (_, fault, told, open) => {
    const shop = await openShop();
    await shop.connection.dev('fault', { path: 'packs/buy', times: 1, ...fault });
    shop.order();
    expect(await shop.hear()).toContain(told);
    if (open) {
      // For 15 seconds: the second press comes at 13 and still finds the order pending. Three
      // seconds later, at 16, the app reports by itself that the order didn't arrive.
      await shop.wait((open - 2) * SECOND);
      shop.order();
      expect(await shop.hear()).toContain(PENDING);
      expect(shop.ordered()).toBe(1);
      expect(await shop.wait(3 * SECOND)).toBe(`Not bought: ${NOT_ARRIVED}`);
    }
    shop.order();
    expect(await shop.hear()).toBe('bought');
    expect(shop.bought()).toBe(1);
  },
);

test.each([
  ['an order without a response was never sent', 'drop', 'Nothing has changed.'],
  ['a response proves that there is a connection', 'garbage', PENDING],
])('while the phone says that it is offline, %s', async (_, kind, told) => {
  const shop = await openShop();
  await shop.connection.dev('fault', { path: 'packs/buy', kind, times: 1 });
  onlineManager.setOnline(false);
  shop.order();
  const heard = await shop.hear();
  // The online state is shared by the whole test file, so it is restored before the expectation,
  // which may throw.
  onlineManager.setOnline(true);
  expect(heard).toContain(told);
});

test('after a long wait without a response, the service may still be busy with the order', async () => {
  const shop = await openShop();
  const send = transport.fetch;
  setTransport((input, init) =>
    String(input).includes('packs/buy')
      ? new Promise((_, reject) => setTimeout(() => reject(new Error('Given up')), 20 * SECOND))
      : send(input, init),
  );
  shop.order();
  expect(await shop.wait(21 * SECOND)).toContain(PENDING);
  // The request fails after 20 seconds. At 131 seconds the order must still be open, and by 146 it
  // must have ended. A connection that breaks at once leaves it open for only 15 seconds.
  expect(await shop.wait(110 * SECOND)).toBe('');
  expect(await shop.wait(15 * SECOND)).toContain(NOT_ARRIVED);
});

test('after a restart, an order isn’t sent again while a slow service may still process it', async () => {
  const shop = await openShop();
  const process = holdNextCall('packs/buy');
  shop.order();
  await shop.wait(SECOND);
  // As after a restart, only what is saved on the phone is left.
  shop.store.dispatch(LOGOUT());
  await shop.signIn();
  // No answer has come that could adjust the saved `openUntil`. The time saved before sending must
  // therefore be long enough by itself: 151 seconds after the first press, the order still counts
  // as open.
  await shop.wait(2.5 * MINUTE);
  shop.order();
  expect(await shop.hear()).toContain(PENDING);
  process();
  expect(await shop.wait(MINUTE)).toBe('bought later');
  expect([shop.ordered(), shop.bought()]).toEqual([1, 1]);
});

// In the first row the service turns the order down. In the second the phone's own expiry time,
// one second after the start of 1970, shows that the token is too old to send anything with.
test.each<[what: string, expire: (shop: Awaited<ReturnType<typeof openShop>>) => unknown]>([
  ['the service has refused', ({ connection }) => connection.dev('expire-sessions', { user: DEMO.username })],
  [
    'wasn’t sent',
    ({ store }) => store.dispatch(REFRESH_JWT({ jwt: 'old', tokenExpires: secondsToUtcDate(1) })),
  ],
])(
  'if the session token has expired and can’t be renewed, an order that %s has changed nothing',
  async (_, expire) => {
    const shop = await openShop();
    await expire(shop);
    // Without `times`, the fault lasts until 'clear-faults', so no attempt to renew the token
    // succeeds before that.
    await shop.connection.dev('fault', { path: 'auth/refresh-jwt', kind: 'garbage' });
    shop.order();
    expect(await shop.hear()).toBe('Not bought: Connection lost. Nothing has changed.');
    await shop.connection.dev('clear-faults');
    shop.order();
    expect(await shop.hear()).toBe('bought');
    expect(shop.bought()).toBe(1);
  },
);

test('without a connection, the app keeps checking, and checks immediately when the service is back', async () => {
  const shop = await openShop();
  await shop.connection.dev('fault', { path: 'packs/buy', kind: 'lose', times: 1 });
  // These are the requests of `reconcile`. A check that gets no answer must leave the order
  // pending even after `openUntil`. Calling it 'unclear' would end the checks, and the user
  // wouldn't hear of the purchase.
  await shop.connection.dev('fault', { path: 'packs/user', kind: 'drop', times: 8 });
  shop.order();
  expect(await shop.hear()).toContain(PENDING);
  expect(await shop.wait(10 * MINUTE)).toBe('');
  await shop.connection.dev('clear-faults');
  notifyServiceRecovered();
  expect(await shop.hear()).toBe('bought later');
});

test.each([
  ['the press', 'bought earlier'],
  ['the app', 'bought later'],
  // Both find out. The press reports it, because its screen is waiting.
  ['the press at the same time as the app', 'bought earlier'],
])('a lost order is reported once, by %s', async (finder, told) => {
  const shop = await openShop();
  await shop.connection.dev('fault', { path: 'packs/buy', kind: 'late', seconds: 1, times: 1 });
  shop.order();
  expect(await shop.hear()).toContain(PENDING);
  // Lets the late order take effect before anyone asks for it. Otherwise the press would hear that
  // it is still pending.
  await shop.wait(SECOND);
  if (finder !== 'the press') notifyServiceRecovered();
  if (finder !== 'the app') shop.order();
  expect(await shop.hear()).toBe(told);
  expect(await shop.wait(5 * MINUTE)).toBe('');
  expect([shop.ordered(), shop.bought()]).toEqual([1, 1]);
});

test('signing out stops the checks, and the same user’s next press resumes them', async () => {
  const shop = await openShop();
  await shop.connection.dev('fault', { path: 'packs/buy', kind: 'late', seconds: 1, times: 1 });
  shop.order();
  expect(await shop.hear()).toContain(PENDING);
  shop.store.dispatch(LOGOUT());
  await shop.signIn(RIVAL);
  expect(await shop.wait(5 * MINUTE)).toBe('');
  // The name of the order is the same, but the key starts with another user's id. The other user's
  // pending order therefore doesn't hold this one back.
  shop.order();
  expect(await shop.hear()).toBe('bought');
  shop.store.dispatch(LOGOUT());
  await shop.signIn();
  shop.order();
  expect(await shop.hear()).toBe('bought earlier');
  // Two orders were sent, one by each user, but `bought` counts only the packs of the first user.
  expect([shop.ordered(), shop.bought()]).toEqual([2, 1]);
});

test.each<[what: string, note: unknown, hoursAgo: number, told: string]>([
  ['is found by the next press on the same day', [], 10, 'bought earlier'],
  ['is forgotten after a day', [], 25, 'bought'],
  ['with an unreadable snapshot is reported as unclear', undefined, 1, 'Connection lost.'],
])('an order that was pending before a restart %s', async (_, note, hoursAgo, told) => {
  jest.spyOn(console, 'error').mockImplementation();
  const shop = await openShop();
  const at = Date.now() - hoursAgo * HOUR;
  // With an empty snapshot, the copy owned from the start looks new, so the check finds the order
  // done. With none, `known.includes` throws on that copy, and `reconcileOrder` turns the error
  // into `UNKNOWN`. After 25 hours, `find` no longer returns the order.
  await pendingOrders.save(`${shop.user.id}: a pack`, { note, at, openUntil: at + MINUTE });
  shop.order();
  expect(await shop.hear()).toContain(told);
  shop.order();
  expect(await shop.hear()).toBe('bought');
});

test('a pending order is not sent again when the phone’s clock is set back', async () => {
  const shop = await openShop();
  await shop.connection.dev('fault', { path: 'packs/buy', kind: 'late', seconds: 5, times: 1 });
  shop.order();
  expect(await shop.hear()).toContain(PENDING);
  // The saved `at` now lies in the future, and the time left has grown by half a minute.
  // `isRecent` compares the distance in both directions, so the order is still found.
  jest.setSystemTime(Date.now() - MINUTE / 2);
  shop.order();
  expect(await shop.hear()).toContain(PENDING);
  expect(await shop.wait(5 * MINUTE)).toBe('bought later');
  expect([shop.ordered(), shop.bought()]).toEqual([1, 1]);
});

test.each([
  ['half a minute', MINUTE / 2],
  ['an hour', HOUR],
])(
  'an order is not sent again if the phone’s clock is set back by %s during its request',
  async (_, time) => {
    const shop = await openShop();
    const send = transport.fetch;
    setTransport(async (input, init) => {
      if (!String(input).includes('packs/buy')) return send(input, init);
      // An `openUntil` set by the old clock would now be more than an hour ahead in the second
      // row, which `reconcileOrder` doesn't accept as open. The time has to be set again by the
      // new clock after the failure, or the next press would send a second order.
      jest.setSystemTime(Date.now() - time);
      // The service is busy.
      setTimeout(() => send(input, init), MINUTE);
      throw new Error('Given up');
    });
    shop.order();
    expect(await shop.hear()).toContain(PENDING);
    expect(await shop.wait(MINUTE / 2)).toBe('');
    shop.order();
    expect(await shop.hear()).toContain(PENDING);
    expect(await shop.wait(5 * MINUTE)).toBe('bought later');
    expect([shop.ordered(), shop.bought()]).toEqual([1, 1]);
  },
);

test('an order that was lost while the phone’s clock was an hour ahead doesn’t block the next for an hour', async () => {
  const shop = await openShop();
  const at = Date.now() + HOUR;
  // The snapshot holds all packs, so the check finds nothing new. `openUntil` is 61 minutes ahead,
  // which is more than `MAX_TIME_LEFT` allows, so the order counts as over and not as pending.
  const lost = { note: shop.owned(), at, openUntil: at + MINUTE };
  await pendingOrders.save(`${shop.user.id}: a pack`, lost);
  shop.order();
  expect(await shop.hear()).toBe('bought');
});

test('a response that is lost after another press has reported the order is not reported again', async () => {
  const shop = await openShop();
  const send = transport.fetch;
  let lose: () => void = () => undefined;
  setTransport(async (input, init) => {
    if (!String(input).includes('packs/buy')) return send(input, init);
    // Only the first order is intercepted. The service processes it, but its response is kept back
    // until `lose` is called.
    setTransport(send);
    await send(input, init);
    return new Promise((_, reject) => {
      lose = () => reject(new Error('Lost'));
    });
  });
  shop.order();
  await waitFor(() => expect(shop.bought()).toBe(1));
  shop.order();
  expect(await shop.hear()).toBe('bought earlier');
  // The second press has already reported the order and ended it. The first one now fails without
  // a response, and must neither say that it is pending nor start new checks.
  lose();
  expect(await shop.wait(5 * MINUTE)).toBe('');
});

test('if another press has already reported that an order failed, the screen doesn’t say that it went through', async () => {
  const { store } = await startSignedIn();
  const onFailed = jest.fn();
  const order: Order = {
    slice,
    kind: 'buy packs',
    name: 'x',
    request: { url: 'packs/buy' },
    reconcile: async () => NOT_DONE,
    onDone: () => () => undefined,
    onFailed,
  };
  // The last argument says that the outcome has been reported before. Only a success then gets the
  // text of `notRepeatedText`. A failure keeps its own reason, and `isRefused` is false because
  // the outcome doesn't set it.
  store.dispatch(reportOutcome(order, { outcome: NOT_DONE }, true));
  expect(onFailed).toHaveBeenCalledWith(expect.stringMatching(/nothing has changed/), false);
});
