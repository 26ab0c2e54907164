/*
 * Puts a record in the saved format into the phone's storage and checks that `buyPack` and
 * `pendingOrders` still read it. The pack and the coins are booked by hand, so the press has to
 * find the saved order done and send nothing.
 */
import { deviceStorage } from '@/platform/storage';
import { buyPack } from '@/screens/Packs/ConfirmBuyPack/buyPack';
import { stopTheClock } from '@/testing/clock';
import { listenTo } from '@/testing/orders/listenTo';
import { startSignedIn } from '@/testing/startSignedIn';
import { pendingOrders } from './pendingOrders';

stopTheClock();

/** Written by version 3.0.6, whose users may have pending orders when they update. */
const SAVED =
  '{"1001: pack 1":{"note":{"amount":1,"packs":0,"price":250,"total":0},"at":1798528247447,"openUntil":1798528262447,"price":"silvercoins 250.00"},"payments":[{"name":"1001: fund product 1","note":{"price":25,"total":34},"price":"deruduvi 25.00","until":1798528246397}]}';

test('an order that an installed app has saved is still recognized after the update', async () => {
  // About 53 seconds after the saved `at`. Far from it, `isRecent` would ignore the order, and the
  // press would send a new one.
  jest.setSystemTime(1798528300000);
  const { connection, store, user } = await startSignedIn();
  const { catalogue, funds, items } = connection.world;
  const [packTemplate] = catalogue.packTemplates;
  if (!packTemplate) throw new Error('No pack');
  await deviceStorage.setItem('orders', SAVED);
  items.addPack(packTemplate.id, user.id);
  funds.change(user.id, { silvercoins: -250 }, 'Bought');

  const { hear } = listenTo(store);
  store.dispatch(buyPack({ packTemplate, amount: 1 }));
  expect(await hear()).toMatch(/Your first try had already gone through, so we didn’t send it again\.$/);
  expect(connection.calls.filter((call) => call.startsWith('POST packs/buy'))).toEqual([]);
  // Began 6.4 seconds before the saved payment's `until`, under another name but with the same
  // price, so that payment counts as its twin.
  const twin = { at: 1798528240000, price: 'deruduvi 25.00' };
  expect(await pendingOrders.hasTwin('1001: fund product 2', twin)).toBe(true);
});
