/*
 * Tests the shop in the layout of `FundsHomeVariant` against a simulated service and store:
 * crediting a creator, buying silver coins, and recovering from failures. Most steps go through
 * the rendered screen, while results are read from the Redux store, from the requests sent, or
 * from the service's own records in `connection.world`. Faults are injected by path and must be in
 * place before the request they should hit.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { providers } from '@/core/registry/providers';
import { registerScreens } from '@/navigation/navigator';
import { openFundsModal, viewCreatorCodes } from '@/routes/funds';
import { openApp, press, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchProducts, setStreamerCode } from '../Home/slice';
import { startCreditingPurchases } from '../payments/creditReceipt';
import { purchaseProduct } from '../payments/purchaseProduct';
import { FundsHomeVariant } from '.';

// Use the browser's simulated store, and short delays.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));
// Waits that other modules compute from `SECOND` become short: 3 * SECOND takes 15 ms. The rest of
// the time module stays real, including anything it has computed from `SECOND` itself.
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 5 }));

beforeEach(() => {
  // Resets the call counts but keeps the implementations, so a test that counts checkouts doesn't
  // include those of the test before.
  jest.clearAllMocks();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  // Stands in for the user at the simulated checkout: an alert with a "Pay" button is paid at
  // once, and an alert without one is merely recorded.
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) =>
      buttons?.find(({ text }) => text === 'Pay')?.onPress?.(),
    );
});

test('the chosen creator is credited with the user’s next purchases', async () => {
  const { connection, store } = await openApp(() => undefined);
  // Must come before `fetchProducts`, which stores the creators of a response only if the category
  // is 2 at that moment.
  store.dispatch(SET_CATEGORY(2));
  store.dispatch(fetchProducts());
  await waitFor(() => expect(store.getState().screens.funds.Home.streamers).not.toEqual([]));
  const [creator] = store.getState().screens.funds.Home.streamers;
  if (!creator) throw new Error('No creators');

  await settle(() => viewCreatorCodes());
  await settle(async () => fireEvent.press(await screen.findByText(creator.username)));
  // The name disappears when the list of creators has closed, so the choice is complete before the
  // purchase begins.
  await waitFor(() => expect(screen.queryByText(creator.username)).toBeNull());

  store.dispatch(startCreditingPurchases());
  store.dispatch(purchaseProduct({ identifier: 'nuvra.5_dollars' }));
  const receipt = () => connection.requests.find(({ url }) => url.includes('balance/apple/iap'));
  await waitFor(() => expect(receipt()).toBeDefined());
  // The creator's id is compared as a number, the form in which `selectedStreamer` is kept. Other
  // fields of the receipt are ignored.
  expect(await receipt()?.json()).toMatchObject({ streamerId: Number(creator.streamerId) });
});

test('the creator bar shows the chosen creator, who can be removed', async () => {
  const { store } = await startSignedIn();
  store.dispatch(SET_CATEGORY(2));
  renderScreen(<FundsHomeVariant />, store);
  await screen.findByText('CHOOSE A STREAMER');
  // Once a bundle is on the screen, the creators are in the store too, because `fetchProducts`
  // dispatches `SET_STREAMERS` before `SET_PRODUCTS`. The next line can therefore read them
  // without waiting.
  await screen.findByRole('button', { name: 'Streamer Bundle' });
  const [creator] = store.getState().screens.funds.Home.streamers;
  await settle(() => store.dispatch(setStreamerCode({ streamer: Number(creator?.streamerId) })));
  await press(`REMOVE ${creator?.username}`);
  await screen.findByText('CHOOSE A STREAMER');
});

/** Opens the shop in the layout of `FundsHomeVariant`. `fault` starts before the shop opens. */
async function openShop(fault?: object) {
  const started = await openApp(() => undefined);
  const { connection, store, user } = started;
  const load = async () => ({ default: FundsHomeVariant });
  // Puts this layout behind the id of the shop's home screen. This has to happen before
  // `openFundsModal` opens that screen.
  registerScreens([{ id: 'nuvra.funds.screens.home', load }], providers(store));
  if (fault) await connection.dev('fault', fault);
  await settle(() => store.dispatch(startCreditingPurchases()));
  await settle(() => openFundsModal());
  // `funds` is a function so that each call reads the balance the service holds at that time, not
  // the one from when the shop opened.
  return { ...started, funds: () => connection.world.funds.of(user.id) };
}

test('silver coins are bought at the sale price, and the dialog stays open after a refusal', async () => {
  const { connection, store, funds } = await openShop();
  const before = funds();
  await waitFor(() => expect(store.getState().screens.funds.Home.silvercoins).not.toEqual([]));
  const onSale = store.getState().screens.funds.Home.silvercoins.find((product) => product.onSale);
  if (!onSale) throw new Error('No sale');

  // With `times: 1` the service refuses the first purchase and accepts the second, so one test
  // covers both the refusal and the retry from the same dialog.
  await connection.dev('fault', { path: `balance/fund-costs/${onSale.id}`, error: 'Sold out.', times: 1 });
  await press(onSale.name);
  await press('PURCHASE');
  await waitFor(() => expect(store.getState().notifications[0]?.subtitle).toBe('Sold out.'));
  expect(funds()).toEqual(before);
  // The second press follows the first too closely for the button's cooldown, so the cooldown is
  // skipped.
  skipCooldown();
  await press('PURCHASE');
  await waitFor(() => expect(screen.queryByText('Confirm Buy Product')).toBeNull());
  // With 500 `deruduvi`, a sale price of 80 and 1,000 silver coins, the balance must end at 420
  // and 1,000 coins more. Charging the normal price would fail here.
  expect(funds()).toMatchObject({
    deruduvi: before.deruduvi - Number(onSale.deruduvIaleCost),
    silvercoins: before.silvercoins + onSale.silvercoins,
  });
});

test('a bundle that is paid but not credited says so, and trying again doesn’t charge the user twice', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { connection, user } = await openShop({ path: 'balance/apple/iap' });
  const packs = () => connection.world.items.packs.of(user.id).length;
  const before = packs();
  await press('Starter Bundle');
  await screen.findByText('Paid, not credited yet');
  // While a payment is waiting, the tile replaces its price with "TRY AGAIN", so a missing price
  // shows that the button has changed.
  expect(screen.queryByText('$4.99')).toBeNull();
  await connection.dev('clear-faults');
  skipCooldown();
  skipCooldown();
  await press('Starter Bundle');
  await screen.findByText('$4.99');
  // Ten more packs show that the bundle was credited once, and a single alert shows that the retry
  // opened no second checkout.
  expect([packs(), jest.mocked(Alert.alert).mock.calls.length]).toEqual([before + 10, 1]);
});

test.each([
  ['iaps', 'Starter Bundle'],
  ['balance/fund-costs', /Silver$/],
])('products from %s that failed to load can be reloaded', async (path, product) => {
  const { connection } = await openShop({ path });
  // `findByRole` rejects if several buttons match, so this also checks that the section that did
  // load offers no retry.
  const retry = await screen.findByRole('button', { name: 'TRY AGAIN' });
  await connection.dev('clear-faults');
  await settle(() => fireEvent.press(retry));
  expect(await screen.findAllByRole('button', { name: product })).not.toEqual([]);
});
