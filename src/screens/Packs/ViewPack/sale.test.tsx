import { act, screen, waitFor } from '@testing-library/react-native';
import { MINUTE, SECOND } from '@/platform/time';
import { renderScreen } from '@/testing/renderScreen';
import { startSignedIn } from '@/testing/startSignedIn';
import PacksHome from '../Home';
import ViewPack from './index';

afterEach(() => jest.useRealTimers());

test('a pack whose sale begins while one looks at it can be bought', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { connection, store } = await startSignedIn({ now: () => Date.now() });
  const pack = connection.world.catalogue.packTemplates.find(({ comingSoon }) => comingSoon);
  if (!pack) throw new Error('No pack is coming');
  pack.purchaseStart = new Date(Date.now() + MINUTE).toISOString();

  renderScreen(
    <>
      <PacksHome componentId="store" />
      <ViewPack componentId="pack" packTemplateId={pack.id} />
    </>,
    store,
  );
  await screen.findByText('SOON');
  await screen.findByText('DROPS IN');
  expect(screen.queryByRole('button', { name: /^Buy Now/ })).toBeNull();

  await act(() => jest.advanceTimersByTimeAsync(MINUTE));
  expect(screen.getByRole('button', { name: /^Buy Now/ })).toBeTruthy();
  // The store has been read again.
  await act(() => jest.advanceTimersByTimeAsync(10 * SECOND));
  await waitFor(() => expect(screen.queryByText('SOON')).toBeNull());
});
