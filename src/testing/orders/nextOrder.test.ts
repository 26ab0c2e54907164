/*
 * Sends orders in a row that resemble or affect each other, and checks that each message fits the
 * right one. First an order of the same kind is repeated, then a craft is started again while the
 * previous one is opened, and finally offers, withdrawals and purchases of one card cross. Faults
 * are set just before the press they should hit.
 */
import { slotsOf } from '@service/domains/crafting/workshop';
import { marketBook } from '@service/domains/market/book';
import { RIVAL } from '@service/world/seedUsers';
import { saveLoginJWT } from '@/core/session/operations';
import { LOGOUT } from '@/core/session/slice';
import type { MarketCounterOffer } from '@/data/records';
import { secondsToUtcDate } from '@/platform/dates';
import { HOUR, MINUTE, SECOND } from '@/platform/time';
import { boostSlot } from '@/screens/Crafting/ConfirmBoostSlot/boostSlot';
import { buyItem, offerPrice } from '@/screens/Market/ConfirmMarketPurchase/deals';
import { withdrawOffer } from '@/screens/Market/Outgoing/withdrawOffer';
import { stopTheClock } from '../clock';
import { startSignedIn } from '../startSignedIn';
import { listenTo } from './listenTo';
import type { Prepare } from './scenario';
import { scenarios } from './scenarios';

/* The outcome of one order must not be reported for the next. */

const PENDING = /^No answer yet/;
const noop = () => undefined;

stopTheClock();

async function start(prepare: Prepare) {
  const started = await startSignedIn();
  const order = prepare(started);
  const { store } = started;
  // `user` holds `hear` and `wait` here; the signed-in user still reaches the caller through
  // `...started`.
  const { tell, ...user } = listenTo(store);
  return { ...started, order, press: () => store.dispatch(order.press(tell)), ...user };
}

describe.each(['send challenge', 'offer open battle', 'play match'] as const)('%s a second time', (kind) => {
  test('sends nothing without a connection, and doesn’t take the first order for the second', async () => {
    const { connection, store, order, press, hear, wait } = await start(scenarios[kind]);
    press();
    expect(await hear()).toContain(order.done);
    await wait(SECOND);
    // As after a restart, only what is saved on the phone is left.
    store.dispatch(LOGOUT());
    const session = await connection.signIn();
    store.dispatch(saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }));
    // With neither a path nor `times`, the fault is meant to last until 'clear-faults'. The second
    // order must give up at once instead of staying pending.
    await connection.dev('fault', { kind: 'drop' });
    press();
    const told = [await hear()];
    await connection.dev('clear-faults');
    told.push(await wait(3 * MINUTE));
    // First the answer to the second press, then the silence after it. `listenTo` writes 'title:
    // subtitle', so the leading colon ties the words to the start of the subtitle.
    expect(told).toEqual([expect.stringContaining(': No connection. '), '']);
    expect(order.count()).toBe(1);
  });

  test.each([400, 500])(
    'is sent even if the service answers %i to the request for the snapshot',
    async (status) => {
      const { connection, order, press, hear } = await start(scenarios[kind]);
      const path = kind === 'play match' ? 'pve/games' : 'pvp/challenges';
      // 'GET ' limits the fault to reading. An error as the answer doesn't stop the order, unlike
      // the missing connection above.
      await connection.dev('fault', { path: `GET ultimate-team/${path}`, kind: 'refuse', status });
      press();
      expect(await hear()).toContain(order.done);
      expect(order.count()).toBe(1);
    },
  );
});

test.each([
  ['has been opened', undefined],
  ['is being opened', 'lose'],
])('a craft that %s doesn’t pass for the next one of its plan, which never arrives', async (_, kind) => {
  const { connection, store, user, order, press, hear, wait } = await start(scenarios['start craft']);
  press();
  expect(await hear()).toContain(order.done);
  // The craft just started is the first slot, as the user had none before.
  const [slot] = slotsOf(connection.world, user.id);
  if (!slot) throw new Error('No craft');
  if (kind) {
    await connection.dev('fault', { path: `crafting/slots/${slot.id}/open-instant`, kind, times: 1 });
    // The first look at the slots fails too, so the opening is still undecided when the next craft
    // is started.
    await connection.dev('fault', { path: 'crafting/user-slots', kind: 'drop', times: 1 });
  }
  store.dispatch(boostSlot({ slot, close: () => false }));
  expect(await hear()).toMatch(kind ? PENDING : /^Your craft has been opened/);
  await connection.dev('fault', { path: order.path, kind: 'drop', times: 1 });
  press();
  expect(await hear()).toMatch(PENDING);
  // The pattern isn't tied to the start, so in the second case news of the opened craft may come
  // first.
  expect(await wait(3 * MINUTE)).toMatch(/It didn’t go through, and nothing has changed\.$/);
});

/** A card that the rival sells for $10, and everything that the user can do about it. */
async function openListing() {
  const { connection, store, user } = await startSignedIn();
  const { world, dev } = connection;
  const book = marketBook(world);
  const rival = world.users.named(RIVAL.username);
  const card = world.items.cards.of(rival.id).find(({ status }) => status === 'available');
  if (!card) throw new Error('Nothing to buy');
  const list = () => book.list(rival.id, 'card', card.id, 10, 5);
  // `giveBack` replaces it. The deals read it when they are called, so they refer to the latest
  // listing.
  let listing = list();
  const wanted = () => ({ ...listing, item: { card } });
  const withdraw = () => {
    // The offer goes straight into the book, so it exists even if the app's requests fail.
    const { id } = book.addOffer(listing, user.id, 8);
    const [fromUser, toUser] = [world.users.get(user.id), rival].map((one) => world.users.shown(one));
    const offer = { id, counterPrice: 8, fromUser, toUser, market: { entityType: 'card', card } };
    store.dispatch(withdrawOffer(offer as MarketCounterOffer));
  };
  return {
    dev,
    offer: () => store.dispatch(offerPrice({ ...wanted(), typed: '8', onEnd: noop })),
    withdraw,
    buy: () => store.dispatch(buyItem({ ...wanted(), onBought: noop, onRefused: noop })),
    /** The rival owns the card again, and lists it once more. */
    giveBack: () => {
      world.items.give(card, rival.id, { type: 'market', value: 10, costType: 'usd' });
      listing = list();
    },
    // Happens on the service alone, so the app has to find out by itself. Listings are compared by
    // identity, so an offer for an earlier listing doesn't match.
    accept: () => book.accept(rival.id, book.offers().find((one) => one.listing === listing)?.id ?? 0),
    ...listenTo(store),
  };
}

type Deal = 'offer' | 'withdraw' | 'buy' | 'accept';

// In the first case the offer never arrives, so only the purchase is reported. In the second, the
// purchase is reported before the withdrawal. In the third, the offer did arrive, so the price is
// its 8 and not the listing's 10. `[^+]` rules out further messages.
test.each<[lost: Deal, kind: string, next: Deal, told: RegExp]>([
  ['offer', 'drop', 'buy', /^Item purchased[^+]*$/],
  ['withdraw', 'drop', 'buy', /^Item purchased[^+]* \+ Offer withdrawn[^+]*$/],
  ['offer', 'lose', 'accept', /^Offer accepted: .* is yours for \$8\.00\.$/],
])('%s (%s), then %s: the user is told the price that was paid', async (lost, kind, next, told) => {
  const { dev, hear, wait, ...deals } = await openListing();
  // The wildcard and `times: 2` let a further request about offers fail besides the order itself,
  // which leaves the order pending.
  await dev('fault', { path: 'market/counter-offers*', kind, times: 2 });
  deals[lost]();
  expect(await hear()).toMatch(PENDING);
  await dev('clear-faults');
  deals[next]();
  expect(await wait(3 * MINUTE)).toMatch(told);
});

// The earlier purchase costs 10 and the accepted offer 8, so $8.00 can't stem from the earlier
// one. In the second case the withdrawal never arrives, so the offer is still there to be
// accepted.
test.each<[lost: Deal, kind: string, told: RegExp]>([
  ['offer', 'lose', /^Offer accepted: .* is yours for \$8\.00\.$/],
  ['withdraw', 'drop', /^Couldn’t withdraw your offer: .* is yours for \$8\.00\.$/],
])(
  '%s (%s) for an item that the user has bought and sold before: that purchase doesn’t count',
  async (lost, kind, told) => {
    const { dev, hear, wait, giveBack, ...deals } = await openListing();
    deals.buy();
    expect(await hear()).toMatch(/^Item purchased/);
    giveBack();
    await wait(HOUR);
    await dev('fault', { path: 'market/counter-offers*', kind, times: 2 });
    deals[lost]();
    expect(await hear()).toMatch(PENDING);
    await dev('clear-faults');
    deals.accept();
    expect(await wait(3 * MINUTE)).toMatch(told);
  },
);

test('if an offer and a purchase of the same item never arrive, the user is told about both', async () => {
  const { dev, hear, wait, offer, buy } = await openListing();
  // 'POST ' spares requests that only read, so the two faults are left for the offer and the
  // purchase.
  await dev('fault', { path: 'POST market/*', kind: 'drop', times: 2 });
  offer();
  expect(await hear()).toMatch(PENDING);
  await wait(SECOND);
  buy();
  expect(await hear()).toMatch(PENDING);
  expect(await wait(3 * MINUTE)).toMatch(
    /^Offer failed: .* didn’t go through.* \+ Item purchase failed: .* didn’t go through/,
  );
});
