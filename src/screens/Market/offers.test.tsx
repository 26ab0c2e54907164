/*
 * Tests received and made offers by pressing buttons in the app while a simulated service answers.
 * Each test starts with `openOffers`, opens a screen, may set a fault or change the `book` behind
 * the app's back, and then compares the toasts and the service's state with what should have
 * happened. A fault of kind 'drop' stops a request before it takes effect, whereas 'lose' lets it
 * take effect and discards the response.
 */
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
  // Offers that exist from the start go away with their listings, so that counts and button names
  // below refer to the two new offers only.
  for (const { listing } of book.offers()) book.remove(listing);
  // The rival offers 8 for an item listed at 10. The seller gets nine tenths, so accepting brings
  // 8 × 0.9 = 7.20.
  const received = book.addOffer(list(user.id, 10, 5), rivalId, 8);
  const made = book.addOffer(list(rivalId, 20, 5), user.id, 15);
  return { ...market, received, made };
}

test('the market shows the number of open offers, and accepting one sells the item', async () => {
  const { received, dollars, toasts } = await openOffers();
  // Read before the sale, so that the difference at the end is the income alone.
  const before = dollars();
  await settle(() => openMarketHome(MAIN_TABS));
  // Two offers are open, but the button counts just one: it doesn't add up both directions.
  await screen.findByRole('button', { name: 'BUY OFFERS, 1' });
  await press(/BUY OFFERS/);
  await screen.findByText('YOU RECEIVE $7.20');
  await screen.findByText('LIST PRICE $10.00');
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^Offer accepted/)]));
  await screen.findByText('No incoming offers');
  // Sums of dollars are floating-point numbers, so an exact comparison could fail.
  expect(dollars()).toBeCloseTo(before + 7.2);
  expect(received.listing.item.isMarketList).toBe(false);
});

test('after an outage, one press reloads both the market and the number of offers', async () => {
  const { connection } = await openOffers();
  // This has no `times`, so requests go on failing until the faults are cleared below.
  await connection.dev('fault', { path: '*', kind: 'drop' });
  await settle(() => openMarketHome(MAIN_TABS));
  await screen.findByText('We couldn’t load this.');
  // The name has no number, because the count couldn't be loaded either.
  await screen.findByRole('button', { name: 'BUY OFFERS' });
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByRole('button', { name: 'BUY OFFERS, 1' });
});

// The last column says whether the item is sold in the end. Only the lost response leads to a
// sale, and the app must then report success although it got no answer.
test.each([
  ['is refused', { error: 'The buyer is broke.' }, /^Couldn’t accept the offer: The buyer is broke\./, false],
  ['works, but the response is lost', { kind: 'lose' }, /^Offer accepted/, true],
  ['never reaches the service', { kind: 'drop' }, /^No answer yet/, false],
])('if accepting an offer %s, a toast says so and the list is correct', async (_, fault, toast, isSold) => {
  const { connection, received, toasts } = await openOffers();
  await settle(openMarketOffers);
  await connection.dev('fault', { path: 'market/counter-offers/accept', times: 1, ...fault });
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
  // Without a sale the offer must stay and its button must become usable again, which happens only
  // after the order has ended.
  if (isSold) await screen.findByText('No incoming offers');
  else await screen.findByRole('button', { name: 'ACCEPT OFFER', disabled: false });
  expect(received.listing.item.isMarketList).toBe(!isSold);
});

test('if the service goes down while an offer is accepted, the app finds out the result once it is back', async () => {
  const { connection, received, toasts, changes } = await openOffers();
  await settle(openMarketOffers);
  await connection.dev('fault', { path: 'market/counter-offers/accept', kind: 'lose', times: 1 });
  // The app checks an unanswered order by asking who owns the card. This check fails too, so the
  // result stays open. Both faults apply once, so the check after the recovery gets through.
  await connection.dev('fault', { path: 'cards/owned/*', status: 503, times: 1 });
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  await settle(notifyServiceRecovered);
  await waitFor(() => expect(toasts()[1]).toMatch(/^Offer accepted/));
  expect([changes(), received.listing.item.isMarketList]).toEqual([1, false]);
});

test('after declining an offer, the user isn’t told any more that accepting it has failed', async () => {
  const { connection, toasts } = await openOffers();
  await settle(openMarketOffers);
  // The request is dropped, so the offer is still open and can be declined, while the app has an
  // order with an unknown result.
  await connection.dev('fault', { path: 'market/counter-offers/accept', kind: 'drop', times: 1 });
  await press('ACCEPT OFFER');
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(/^No answer yet/)]));
  await press('DECLINE');
  await waitFor(() => expect(toasts()[1]).toMatch(/^Offer declined/));

  // Moves the clock ahead by a minute without waiting for it.
  const later = Date.now() + MINUTE;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  // Counts the ownership checks. Unless one more is seen after the recovery, the absence of a
  // toast would prove nothing.
  const checks = () => connection.calls.filter((call) => call.startsWith('GET cards/owned/')).length;
  const before = checks();
  await settle(notifyServiceRecovered);
  await waitFor(() => expect(checks()).toBeGreaterThan(before));
  // Leaves time for an unwanted third toast after the check. The two expected ones are "No answer
  // yet" and "Offer declined".
  await settle(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(toasts()).toHaveLength(2);
  jest.restoreAllMocks();
});

/**
 * Each of these runs twice below, once with the request lost and once with it refused. The toast
 * must be the same, so the app has to find the cause in both cases.
 */
const CONFLICTS: [button: string, event: string, toast: RegExp][] = [
  [
    'WITHDRAW OFFER',
    'accepted',
    /^Couldn’t withdraw your offer: The seller has already accepted\..* is yours for \$15\.00\.$/,
  ],
  ['WITHDRAW OFFER', 'removed', /^Couldn’t withdraw your offer: The item is no longer for sale\.$/],
  ['ACCEPT OFFER', 'sold', /^Couldn’t accept the offer: Your item has already sold\.$/],
  ['DECLINE', 'sold', /^Couldn’t decline the offer: Your item has already sold\.$/],
];

test.each([
  ...CONFLICTS.map(([button, event, toast]) => [button, 'lost', event, toast] as const),
  ...CONFLICTS.map(([button, event, toast]) => [button, 'refused', event, toast] as const),
  [
    'WITHDRAW OFFER',
    'refused',
    'declined',
    /^Couldn’t withdraw your offer: This offer is no longer open\.$/,
  ] as const,
  [
    'DECLINE',
    'refused',
    'withdrawn',
    /^Couldn’t decline the offer: This offer is no longer open\.$/,
  ] as const,
])('%s fails if it is %s and the item or offer has just been %s', async (button, fate, event, toast) => {
  const { book, connection, made, received, toasts } = await openOffers();
  // A third user, so that the item goes to someone who has no part in either offer.
  const { id: thirdId } = connection.world.users.named('carefulcat');
  await settle(openMarketOffers);
  if (button === 'WITHDRAW OFFER') await turnTo('OUTGOING');
  // The offers must be on screen before the book changes. Otherwise the app would load the new
  // state and there would be no outdated button to press.
  await screen.findByRole('button', { name: button });
  if (event === 'accepted') book.accept(made.listing.sellerId, made.id);
  if (event === 'removed') book.remove(made.listing);
  if (event === 'declined') book.decline(made.listing.sellerId, made.id);
  if (event === 'withdrawn') book.takeBack(received.buyerId, received.id);
  if (event === 'sold') {
    // The buyer needs enough money for the listing, which costs 10.
    connection.world.funds.change(thirdId, { usd: 100 }, 'A gift');
    book.buy(thirdId, received.listing.marketId, received.listing.price);
  }
  // A refusal needs no fault: the service itself turns down a request about an offer that is gone.
  if (fate === 'lost')
    await connection.dev('fault', { path: 'market/counter-offers/*', kind: 'drop', times: 1 });
  await press(button);
  await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
});

test.each([
  ['', 0],
  [', even if both responses are lost', 2],
])('the user can decline an incoming offer and withdraw an outgoing one%s', async (_, lost) => {
  const { book, connection, toasts } = await openOffers();
  // The pattern matches both the decline and the withdrawal, so with `times: 2` each loses its
  // response.
  if (lost) await connection.dev('fault', { path: 'market/counter-offers/*', kind: 'lose', times: lost });
  await settle(openMarketOffers);
  await press('DECLINE');
  await screen.findByText('No incoming offers');
  await turnTo('OUTGOING');
  await press('WITHDRAW OFFER');
  await screen.findByText('No outgoing offers');
  // The toasts alone could be wrong, so this also checks that the service has no offers left.
  expect(book.offers()).toEqual([]);
  expect(toasts()).toEqual([
    expect.stringMatching(/^Offer declined/),
    expect.stringMatching(/^Offer withdrawn/),
  ]);
});
