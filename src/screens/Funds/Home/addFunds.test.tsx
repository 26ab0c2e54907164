/*
 * Tests the default shop from the user's side: buying, a payment that isn't credited, and
 * reloading after a failure. Unlike an alert that pays by itself, the checkout here stays open
 * until `choose` presses a button, which lets a test act while it is open.
 * `startCreditingPurchases` runs before any purchase, and the outcome is checked on the screen and
 * in the service's records.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openFundsModal } from '@/routes/funds';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { startCreditingPurchases } from '../payments/creditReceipt';

// Use the browser's simulated store, and short delays.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 5 }));

/** Waits for the store's checkout, and presses one of its buttons. */
const choose = async (choice: string) => {
  // The checkout opens some time after the press, so reading the alert's buttons at once could
  // find no call.
  await waitFor(() => expect(Alert.alert).toHaveBeenCalled());
  // `Alert.alert` takes the title, the message and then the buttons, so the first two are skipped.
  const [, , buttons] = jest.mocked(Alert.alert).mock.lastCall ?? [];
  await settle(() => buttons?.find(({ text }) => text === choice)?.onPress?.());
};

beforeEach(() => {
  // Removes any earlier implementation and call count. The alert then does nothing by itself, and
  // counts start from zero in each test.
  jest.spyOn(Alert, 'alert').mockReset();
  for (const level of ['log', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => undefined);
});

const openShop = async () => {
  const started = await openApp(openFundsModal);
  await settle(() => started.store.dispatch(startCreditingPurchases()));
  return started;
};

test('a purchase adds to the balance, and only one checkout opens at a time', async () => {
  const { connection, user } = await openShop();
  // Read before the purchase, as a plain number, so it stays the old balance.
  const { usd } = connection.world.funds.of(user.id);
  const shown = (amount: number) =>
    screen.findByText(amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' }));
  await shown(usd);
  await screen.findByText('+$26.25');
  await press('10 Dollars, $9.99');
  // Without this, the cooldown could be the reason that the next press opens nothing, and the test
  // would prove little about checkouts.
  skipCooldown();
  await press('Starter Bundle, $4.99');
  await choose('Pay');
  // Starting from $50.00, the screen must show $60.00. The ten dollars also confirm that the
  // checkout paid for was that of the first product.
  await shown(usd + 10);
  expect(Alert.alert).toHaveBeenCalledTimes(1);
});

test('a product that is paid but not credited says so, and trying again doesn’t charge the user twice', async () => {
  const { connection, user } = await openShop();
  const packs = () => connection.world.items.packs.of(user.id).length;
  const before = packs();
  // The fault affects the crediting request and not the checkout, so the user can pay and the
  // product is left uncredited.
  await connection.dev('fault', { path: 'balance/apple/iap', kind: 'refuse' });
  await press('Starter Bundle, $4.99');
  await choose('Pay');
  await screen.findByText('Paid, not credited yet');
  await connection.dev('clear-faults');
  skipCooldown();
  skipCooldown();
  await press('Starter Bundle, $4.99');
  await waitFor(() => expect(screen.queryByText('Paid, not credited yet')).toBeNull());
  // The bundle's ten packs arrived once, and the checkout opened once although the tile was
  // pressed twice.
  expect([packs(), jest.mocked(Alert.alert).mock.calls.length]).toEqual([before + 10, 1]);
});

test('products that failed to load can be reloaded', async () => {
  // The app starts without opening the shop, which leaves time to set the fault before the first
  // products are requested.
  const { connection } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'iaps', kind: 'refuse' });
  await settle(() => openFundsModal());
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('+$5');
});
