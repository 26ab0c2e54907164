/*
 * Buys a bundle from the Home tab in the whole app, with dialogs answered by the tests. `openHome`
 * returns the helpers: `tapBundle` presses the tile, `answer` presses a button of the latest
 * dialog, and `packs` counts what the service has credited. A normal purchase takes two dialogs,
 * the app's confirmation and then the store's checkout.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { openApp, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

// Use the browser's simulated store, and short delays.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));
// Delays that are multiples of `SECOND` shrink with it: three seconds become 60 milliseconds.
jest.mock('@/platform/time', () => ({ ...jest.requireActual('@/platform/time'), SECOND: 20 }));

async function openHome() {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  // The reset drops earlier calls, so the counts below cover this test's dialogs alone.
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  const { connection, store, user } = await openApp();
  await settle(() => store.dispatch(fromScreens.preloadSections()));
  return {
    connection,
    alert,
    // Read from the service's data, not from the screen, which may lag behind.
    packs: () => connection.world.items.packs.of(user.id).length,
    tapBundle: async () => {
      // Without this, the button could ignore a second tap that follows soon after the first.
      skipCooldown();
      // The carousel repeats its tiles so that they form a ring.
      const [bundle] = await screen.findAllByRole('button', { name: 'Starter Bundle', disabled: false });
      // The Home tab ignores touches until it has faded in.
      await waitFor(() => expect(bundle).toBeVisible());
      await settle(() => bundle && fireEvent.press(bundle));
    },
    // If no dialog is open or no button has this text, nothing is pressed, and the test fails at
    // its next expectation instead.
    answer: (choice: string) =>
      settle(() => alert.mock.lastCall?.[2]?.find(({ text }) => text === choice)?.onPress?.()),
  };
}

/** The number on the Home tab's button. Packs that are listed on the market don't count. */
const shownPacks = () =>
  Number(screen.getByRole('button', { name: /^MY PACKS/ }).props.accessibilityLabel.replace(/\D/g, ''));

test('a bundle is bought only after the user has confirmed its price', async () => {
  const { alert, answer, packs, tapBundle } = await openHome();
  const before = packs();
  await tapBundle();
  const shownBefore = shownPacks();
  expect(alert.mock.lastCall?.slice(0, 2)).toEqual([
    'Confirm Purchase',
    'Are you sure you want to buy 10 Season 2022 Packs for $4.99?',
  ]);
  await answer('OK');
  // The second dialog is the store's own checkout.
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  // Confirming in the app isn't enough to be credited; the checkout still has to be paid.
  expect(packs()).toBe(before);
  await answer('Pay');
  await waitFor(() => expect(packs()).toBe(before + 10));
  await waitFor(() => expect(shownPacks()).toBe(shownBefore + 10));
});

test('a bundle that is paid but not credited says so, and trying again doesn’t charge the user twice', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const { connection, alert, answer, packs, tapBundle } = await openHome();
  const before = packs();
  // No `times` is given, so the fault lasts until 'clear-faults' below.
  await connection.dev('fault', { path: 'balance/apple/iap', error: 'Not now.' });
  await tapBundle();
  await answer('OK');
  await waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  await answer('Pay');
  // Finds several matches because the carousel repeats its tiles.
  expect(await screen.findAllByText('Paid, not credited yet')).not.toHaveLength(0);
  expect(screen.queryByText('$4.99')).toBeNull();

  await connection.dev('clear-faults');
  await tapBundle();
  await waitFor(() => expect(packs()).toBe(before + 10));
  // Still the two dialogs of the first attempt: the retry asked for neither a confirmation nor a
  // payment.
  expect(alert).toHaveBeenCalledTimes(2);
  await waitFor(() => expect(screen.queryByText('Paid, not credited yet')).toBeNull());
});
