import { screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openFundsModal } from '@/routes/funds';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { collectPurchases } from '../payments/creditReceipt';

// The browser's stand-in store, and pauses that don't keep a test waiting.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 5 }));

/** The till's buttons, once it has been opened. */
const choose = async (choice: string) => {
  await waitFor(() => expect(Alert.alert).toHaveBeenCalled());
  const [, , buttons] = jest.mocked(Alert.alert).mock.lastCall ?? [];
  await settle(() => buttons?.find(({ text }) => text === choice)?.onPress?.());
};

beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockReset();
  for (const level of ['log', 'error'] as const)
    jest.spyOn(console, level).mockImplementation(() => undefined);
});

const openShop = async () => {
  const started = await openApp(openFundsModal);
  await settle(() => started.store.dispatch(collectPurchases()));
  return started;
};

test('a top-up shows what it costs and adds, and the new balance; one till is open at a time', async () => {
  const { connection, user } = await openShop();
  const { usd } = connection.world.funds.of(user.id);
  const shown = (amount: number) =>
    screen.findByText(amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' }));
  await shown(usd);
  await screen.findByText('+$26.25');
  await press('10 Dollars, $9.99');
  skipCooldown();
  await press('Starter Bundle, $4.99');
  await choose('Pay');
  await shown(usd + 10);
  expect(Alert.alert).toHaveBeenCalledTimes(1);
});

test('what is paid for and not credited is marked, and its next press pays nothing', async () => {
  const { connection, user } = await openShop();
  const packs = () => connection.world.items.packs.of(user.id).length;
  const before = packs();
  await connection.dev('fault', { path: 'balance/apple/iap', kind: 'refuse' });
  await press('Starter Bundle, $4.99');
  await choose('Pay');
  await screen.findByText('Paid, not credited yet');
  await connection.dev('clear-faults');
  skipCooldown();
  skipCooldown();
  await press('Starter Bundle, $4.99');
  await waitFor(() => expect(screen.queryByText('Paid, not credited yet')).toBeNull());
  expect([packs(), jest.mocked(Alert.alert).mock.calls.length]).toEqual([before + 10, 1]);
});

test('a catalogue that fails, or is empty, can be asked for again', async () => {
  const { connection } = await openApp(() => undefined);
  await connection.dev('fault', { path: 'iaps', kind: 'refuse' });
  await settle(() => openFundsModal());
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('+$5');
});
