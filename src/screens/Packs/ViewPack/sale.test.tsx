import { act, screen, waitFor } from '@testing-library/react-native';
import { MINUTE, SECOND } from '@/platform/time';
import { openApp, press } from '@/testing/openApp';

afterEach(() => jest.useRealTimers());

test('a pack whose sale begins while one looks at it can be bought', async () => {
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

  await act(() => jest.advanceTimersByTimeAsync(MINUTE));
  expect(screen.getByRole('button', { name: /^Buy Now/ })).toBeTruthy();
  // The store has been read again.
  await act(() => jest.advanceTimersByTimeAsync(10 * SECOND));
  await press('Close');
  await waitFor(() => expect(screen.queryByText('SOON')).toBeNull());
});
