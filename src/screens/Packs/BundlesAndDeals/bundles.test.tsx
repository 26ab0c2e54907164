import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { openApp, settle } from '@/testing/openApp';

// The browser's stand-in store.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));

test('a bundle is bought only once a question that names its price is answered', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const { connection, store, user } = await openApp();
  const packs = () => connection.world.items.packs.of(user.id).length;
  const before = packs();
  await settle(() => store.dispatch(fromScreens.preloadSections()));
  // The carousel repeats its tiles to close the ring.
  const [bundle] = await screen.findAllByRole('button', { name: 'Starter Bundle' });
  await settle(() => bundle && fireEvent.press(bundle));
  const answer = (choice: string) =>
    settle(() => alert.mock.lastCall?.[2]?.find(({ text }) => text === choice)?.onPress?.());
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
});
