import { fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { fromScreens } from '@/core/fromScreens';
import { openApp, settle } from '@/testing/openApp';

jest.mock('@/platform/purchases', () => ({
  loadProductDetails: async (products: { identifier: string }[]) =>
    products.map(({ identifier }) => ({ identifier, priceString: '4,99 €' })),
}));

test('a bundle is bought only once a question that names its price is answered', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  const { store } = await openApp();
  await settle(() => store.dispatch(fromScreens.preloadSections()));
  // The carousel repeats its tiles to close the ring.
  const [bundle] = await screen.findAllByRole('button', { name: 'Starter Bundle' });
  await settle(() => bundle && fireEvent.press(bundle));
  const [title, message, buttons] = alert.mock.calls[0] ?? [];
  expect([title, message]).toEqual([
    'Confirm Purchase',
    'Are you sure you want to buy 10 Season 2022 Packs for 4,99 €?',
  ]);
  const said = () => store.getState().notifications.length;
  expect(said()).toBe(0);
  await settle(() => buttons?.find(({ text }) => text === 'OK')?.onPress?.());
  expect(said()).toBe(1);
});
