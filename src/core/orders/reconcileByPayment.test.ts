/*
 * Buys two products of equal price from a simulated service and checks what the user is told about
 * each. A fault decides what becomes of a purchase request, and the background checks then have
 * only the list of transactions and the payments saved on the phone to go by. Where a payment
 * could belong to either order, the expected message asks the user to look, because a wrong claim
 * would be worse than an open question.
 */
import { FUND_PRODUCTS } from '@service/domains/storeProducts';
import { waitFor } from '@testing-library/react-native';
import { recordServerChange } from '@/network/serverChanges';
import { transport } from '@/platform/http';
import { deviceStorage } from '@/platform/storage';
import { MINUTE, SECOND } from '@/platform/time';
import { purchaseFundProduct } from '@/screens/Funds/ConfirmBuyFundProduct/purchaseFundProduct';
import { stopTheClock } from '@/testing/clock';
import { holdNextAnswer, holdNextCall } from '@/testing/holdNextAnswer';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';

/**
 * Each fate is the fault that `buy` sets before it dispatches the order. `undefined` sets none, so
 * the request is answered normally.
 */
const FATES = {
  'is answered': undefined,
  'is refused': { kind: 'refuse' },
  'never arrives': { kind: 'drop' },
  'loses its response': { kind: 'lose' },
  'comes late': { kind: 'late', seconds: 10 },
};
type Fate = keyof typeof FATES;

const PENDING = 'No answer yet';
const BOX = 'Successfully bought Box of Boosts!';
const BAG = 'Successfully bought Bag of Silver!';
const LOOK = 'Connection lost.: Check if it went through';
const NOTHING = 'Purchase failed: It didn’t go through';
const REFUSED = 'Purchase failed: Something went wrong.';

stopTheClock();

async function openShop() {
  const { connection, store, user } = await startSignedIn();
  const { funds } = connection.world;
  const reward = (deruduvi: number) => funds.change(user.id, { deruduvi }, 'Quest reward');
  const buy = async (name: string, fate: Fate) => {
    const fundProduct = FUND_PRODUCTS.find((one) => one.name === name);
    if (!fundProduct) throw new Error('No product');
    const fault = FATES[fate];
    if (fault)
      await connection.dev('fault', { path: `balance/fund-costs/${fundProduct.id}`, times: 1, ...fault });
    store.dispatch(purchaseFundProduct({ fundProduct }));
  };
  return { buy, funds, reward, user, ...listenTo(store) };
}

/* Both cost the same, and only a payment shows that one of them has been bought. */
test.each<[box: Fate, bag: Fate, told: string[]]>([
  ['never arrives', 'is answered', [PENDING, BAG, LOOK]],
  ['never arrives', 'loses its response', [PENDING, PENDING, LOOK, LOOK]],
  ['never arrives', 'is refused', [PENDING, REFUSED, NOTHING]],
  ['comes late', 'is refused', [PENDING, REFUSED, BOX]],
  ['comes late', 'never arrives', [PENDING, PENDING, LOOK, LOOK]],
  ['is answered', 'never arrives', [BOX, PENDING, NOTHING]],
  ['is answered', 'loses its response', [BOX, BAG]],
])('a box whose order %s and a bag whose order %s aren’t mistaken for each other', async (box, bag, told) => {
  const { buy, hear, wait } = await openShop();
  await buy('Box of Boosts', box);
  const heard = [await hear()];
  // `hasTwin` also counts a payment whose `until` equals the other order's `at`. The second keeps
  // them apart, or the box's payment would put the bag in doubt in the last row.
  await wait(SECOND);
  await buy('Bag of Silver', bag);
  heard.push(await hear());
  // `wait` joins what it heard with ' + '. If it heard nothing, it returns an empty string, which
  // the filter drops.
  heard.push(...(await wait(5 * MINUTE)).split(' + ').filter(Boolean));
  expect(heard).toEqual(told.map((words) => expect.stringContaining(words)));
});

test('a reward of the same amount doesn’t pass for a box’s payment', async () => {
  const { buy, reward, hear, wait } = await openShop();
  await buy('Box of Boosts', 'never arrives');
  expect(await hear()).toContain(PENDING);
  await wait(SECOND);
  // The amount matches, because `reconcilePayment` ignores the sign, but it isn't a purchase. The
  // finding is therefore `UNKNOWN`, which ends as 'unclear' and not as `NOT_DONE`.
  reward(100);
  expect(await wait(5 * MINUTE)).toContain(LOOK);
});

test('orders that an older version has saved still show that a box was lost and a bag was paid', async () => {
  const { buy, funds, hear, user } = await openShop();
  const [box, bag] = ['Box of Boosts', 'Bag of Silver'].map(
    (name) => `${user.id}: fund product ${FUND_PRODUCTS.find((one) => one.name === name)?.id}`,
  );
  const kept = { at: Date.now() - MINUTE, openUntil: Date.now() - SECOND, price: 'deruduvi 100.00' };
  // Counted before the payment below is booked, so that this payment is the one transaction after
  // the snapshot.
  const note = { price: 100, total: funds.transactions(user.id).length };
  // The bag has no note and a longer name. It still counts as a twin: its `openUntil` is a second
  // ago, and the box began a minute ago.
  const orders = { [`${box}`]: { ...kept, note }, [`${bag} for ${kept.price}`]: kept };
  await deviceStorage.setItem('orders', JSON.stringify(orders));
  funds.change(user.id, { deruduvi: -100 }, 'Bought');
  await buy('Box of Boosts', 'is answered');
  expect(await hear()).toContain(LOOK);
});

test('a box that is paid after the snapshot for a bag doesn’t pass for the bag', async () => {
  const { buy, hear, wait } = await openShop();
  const { fetch } = transport;
  // Holding a call replaces `transport.fetch` until that call comes. Once the first function is
  // back, the request has been caught.
  const isHeld = () => waitFor(() => expect(transport.fetch).toBe(fetch));
  const payForBox = holdNextCall('balance/fund-costs');
  await buy('Box of Boosts', 'is answered');
  await isHeld();
  const count = holdNextAnswer('user/transactions');
  await buy('Bag of Silver', 'never arrives');
  await isHeld();
  // An outdated response is requested again, but only once.
  recordServerChange();
  // With the one repeat used up, the bag's snapshot keeps this count, although the box is paid
  // while the answer is held. The bag's `at` is earlier still, so `hasTwin` sees the box's
  // payment.
  const countAgain = holdNextAnswer('user/transactions');
  count();
  await isHeld();
  payForBox();
  expect(await hear()).toContain(BOX);
  await wait(SECOND);
  countAgain();
  expect(await hear()).toContain(PENDING);
  expect(await wait(5 * MINUTE)).toContain(LOOK);
});
