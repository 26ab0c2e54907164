import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { openApp, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

// The browser's stand-in store, and pauses that don't keep a test waiting.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 20 }));

async function openHome() {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { connection, store, user } = await openApp();
  await settle(() => store.dispatch(fromScreens.preloadSections()));
  return {
    connection,
    alert,
    packs: () => connection.world.items.packs.of(user.id).length,
    tapBundle: async () => {
      skipCooldown();
      // The carousel repeats its tiles to close the ring.
      const [bundle] = await screen.findAllByRole('button', { name: 'Starter Bundle', disabled: false });
      // Until the Home tab has come in, it takes no touches.
      await waitFor(() => expect(bundle).toBeVisible());
      await settle(() => bundle && fireEvent.press(bundle));
    },
    answer: (choice: string) =>
      settle(() => alert.mock.lastCall?.[2]?.find(({ text }) => text === choice)?.onPress?.()),
  };
}

/** On the Home tab's button, which leaves out those that are for sale. */
const shownPacks = () =>
  Number(screen.getByRole('button', { name: /^MY PACKS/ }).props.accessibilityLabel.replace(/\D/g, ''));

test('a bundle is bought only once a question that names its price is answered', async () => {
  const { alert, answer, packs, tapBundle } = await openHome();
  const before = packs();
  await tapBundle();
  const shownBefore = shownPacks();
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual([
    'Confirm Purchase',
    'Are you sure you want to buy 10 Season 2022 Packs for $4.99?',
  ]);
  await answer('OK');
  // The store's own till.
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  expect(packs()).toBe(before);
  await answer('Pay');
  await waitFor(() => expect(packs()).toBe(before + 10));
  await waitFor(() => expect(shownPacks()).toBe(shownBefore + 10));
});

test('a bundle that is paid but not credited says so, and asks for no money again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { connection, alert, answer, packs, tapBundle } = await openHome();
  const before = packs();
  await connection.dev('fault', { path: 'balance/apple/iap', error: 'Not now.' });
  await tapBundle();
  await answer('OK');
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  await answer('Pay');
  expect(await screen.findAllByText('Paid, not credited yet')).not.toHaveLength(0);
  expect(screen.queryByText('$4.99')).toBeNull();

  await connection.dev('clear-faults');
  await tapBundle();
  await waitFor(() => expect(packs()).toBe(before + 10));
  expect(alert).toHaveBeenCalledTimes(2);
  await waitFor(() => expect(screen.queryByText('Paid, not credited yet')).toBeNull());
});
