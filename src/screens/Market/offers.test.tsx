import { screen, waitFor } from '@testing-library/react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { notifyServiceRecovered } from '@/network/serviceRecovery';
import { MINUTE } from '@/platform/time';
import { openMarket as openMarketHome, openMarketOffers } from '@/routes/market';
import { press, settle, turnTo } from '@/testing/openApp';
import { openMarket } from '@/testing/openMarket';

/** The user has received one offer and made one. */
async function openOffers() {
  const market = await openMarket();
  const { book, list, user, rivalId } = market;
  for (const { listing } of book.offers()) book.remove(listing);
  const received = book.addOffer(list(user.id, 10, 5), rivalId, 8);
  const made = book.addOffer(list(rivalId, 20, 5), user.id, 15);
  return { ...market, received, made };
}

test('the market counts the offers that wait, and an answered one is counted no more', async () => {
  const { received, dollars, toasts } = await openOffers();
  const before = dollars();
  await settle(() => openMarketHome(MAIN_TABS));
  await screen.findByRole('button', { name: 'BUY OFFERS, 1' });
  await press(/BUY OFFERS/);
  await screen.findByText('YOU RECEIVE $7.20');
  await screen.findByText('LIST PRICE $10.00');
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Offer accepted/)]));
  await screen.findByText('No incoming offers');
  expect(dollars()).toBeCloseTo(before + 7.2);
  expect(received.listing.item.isMarketList).toBe(false);
});

test('after an outage one press brings back the market and the number of offers', async () => {
  const { connection } = await openOffers();
  await connection.dev('fault', { path: '*', kind: 'drop' });
  await settle(() => openMarketHome(MAIN_TABS));
  await screen.findByText('We couldn’t load this.');
  await screen.findByRole('button', { name: 'BUY OFFERS' });
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'BUY OFFERS, 1' });
});

test.each([
  ['refused', { error: 'The buyer is broke.' }, /^Offer not accepted: The buyer is broke\./, false],
  ['carried out, but the answer is lost', { kind: 'lose' }, /^Offer accepted/, true],
  ['lost on the way', { kind: 'drop' }, /^No answer yet/, false],
])('an acceptance is %s: the user hears of it, and the list is right', async (_, fault, toast, isSold) => {
  const { connection, received, toasts } = await openOffers();
  await settle(openMarketOffers);
  await connection.dev('fault', { path: 'market/counter-offers/accept', times: 1, ...fault });
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  if (isSold) await screen.findByText('No incoming offers');
  else await screen.findByRole('button', { name: 'ACCEPT OFFER', disabled: false });
  expect(received.listing.item.isMarketList).toBe(!isSold);
});

test('a service that is down says nothing; once it is back it is asked, and nothing is sold twice', async () => {
  const { connection, received, toasts, changes } = await openOffers();
  await settle(openMarketOffers);
  await connection.dev('fault', { path: 'market/counter-offers/accept', kind: 'lose', times: 1 });
  await connection.dev('fault', { path: 'cards/owned/*', status: 503, times: 1 });
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  await settle(notifyServiceRecovered);
  await waitFor(() => expect(toasts()[1]).toMatch(/^Offer accepted/));
  expect([changes(), received.listing.item.isMarketList]).toEqual([1, false]);
});

test('whoever declines an offer hears no more that its acceptance didn’t arrive', async () => {
  const { connection, toasts } = await openOffers();
  await settle(openMarketOffers);
  await connection.dev('fault', { path: 'market/counter-offers/accept', kind: 'drop', times: 1 });
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  await press('DECLINE');
  await waitFor(() => expect(toasts()[1]).toMatch(/^Offer declined/));

  const later = Date.now() + MINUTE;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  const looks = () => connection.calls.filter((call) => call.startsWith('GET cards/owned/')).length;
  const before = looks();
  await settle(notifyServiceRecovered);
  await waitFor(() => expect(looks()).toBeGreaterThan(before));
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(toasts()).toHaveLength(2);
  jest.restoreAllMocks();
});

const OVERTAKEN: [order: string, meanwhile: string, toast: RegExp][] = [
  ['WITHDRAW OFFER', 'accepted', /^Offer not withdrawn: The seller had .* is yours for \$15\.00\.$/],
  ['WITHDRAW OFFER', 'taken down', /^Offer not withdrawn: The item is no longer for sale\.$/],
  ['ACCEPT OFFER', 'sold', /^Offer not accepted: Your item has already sold\.$/],
  ['DECLINE', 'sold', /^Offer not declined: Your item has already sold\.$/],
];

test.each([
  ...OVERTAKEN.map((one) => [...one, 'lost'] as const),
  ...OVERTAKEN.map((one) => [...one, 'refused'] as const),
  ['WITHDRAW OFFER', 'declined', /^Offer not withdrawn: This offer is no longer open\.$/, 'refused'] as const,
  ['DECLINE', 'withdrawn', /^Offer not declined: This offer is no longer open\.$/, 'refused'] as const,
])('%s is not taken for done when the item was %s meanwhile (%s, %s)', async (order, what, toast, fate) => {
  const { book, connection, made, received, toasts } = await openOffers();
  const { id: thirdId } = connection.world.users.named('carefulcat');
  await settle(openMarketOffers);
  if (order === 'WITHDRAW OFFER') await turnTo('OUTGOING');
  await screen.findByRole('button', { name: order });
  if (what === 'accepted') book.accept(made.listing.sellerId, made.id);
  if (what === 'taken down') book.remove(made.listing);
  if (what === 'declined') book.decline(made.listing.sellerId, made.id);
  if (what === 'withdrawn') book.takeBack(received.buyerId, received.id);
  if (what === 'sold') {
    connection.world.funds.change(thirdId, { usd: 100 }, 'A gift');
    book.buy(thirdId, received.listing.marketId, received.listing.price);
  }
  if (fate === 'lost')
    await connection.dev('fault', { path: 'market/counter-offers/*', kind: 'drop', times: 1 });
  await press(order);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
});

test.each([
  ['', 0],
  [', though both answers are lost', 2],
])('an offer can be declined, and an own one withdrawn%s', async (_, lost) => {
  const { book, connection, toasts } = await openOffers();
  if (lost) await connection.dev('fault', { path: 'market/counter-offers/*', kind: 'lose', times: lost });
  await settle(openMarketOffers);
  await press('DECLINE');
  await screen.findByText('No incoming offers');
  await turnTo('OUTGOING');
  await press('WITHDRAW OFFER');
  await screen.findByText('No outgoing offers');
  expect(book.offers()).toEqual([]);
  expect(toasts()).toEqual([
    expect.stringMatching(/^Offer declined/),
    expect.stringMatching(/^Offer withdrawn/),
  ]);
});
