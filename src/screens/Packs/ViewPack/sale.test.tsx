import { act, screen, waitFor, within } from '@testing-library/react-native';
import { MINUTE, SECOND } from '@/platform/time';
import { openApp, press } from '@/testing/openApp';

afterEach(() => jest.useRealTimers());

test('a pack can be bought as soon as its sale starts, without reopening its page', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { connection } = await openApp(() => {}, { now: () => Date.now() });
  const pack = connection.world.catalogue.packTemplates.find(({ comingSoon }) => comingSoon);
  if (!pack) throw new Error('No pack is coming');
  pack.purchaseStart = new Date(Date.now() + MINUTE).toISOString();

  await press('Packs');
  await screen.findByText('SOON');
  await press(pack.name);
  await screen.findByText('DROPS IN');
  expect(screen.queryByRole('button', { name: /^Buy Now/ })).toBeNull();

  pack.cost = 777;
  await act(() => jest.advanceTimersByTimeAsync(MINUTE));
  const buyNow = () => screen.getByRole('button', { name: /^Buy Now/ });
  expect(buyNow()).toBeTruthy();
  // By now, the page and the store have been refetched.
  await act(() => jest.advanceTimersByTimeAsync(10 * SECOND));
  expect(within(buyNow()).getByText('777')).toBeTruthy();
  await press('Close');
  await waitFor(() => expect(screen.queryByText('SOON')).toBeNull());
});
