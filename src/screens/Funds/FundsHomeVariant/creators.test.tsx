import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { confirmBuyFundProduct, viewCreatorCodes } from '@/routes/funds';
import { openApp, press, settle } from '@/testing/openApp';
import { renderScreen } from '@/testing/renderScreen';
import { skipCooldown } from '@/testing/skipCooldown';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchFundProducts, fetchProducts, setStreamerCode } from '../Home/slice';
import { collectPurchases } from '../payments/creditReceipt';
import { purchaseProduct } from '../payments/purchaseProduct';
import { FundsHomeVariant } from '.';

// The browser's stand-in store.
jest.mock('@/platform/purchases', () => jest.requireActual('@/platform/purchases.web'));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) =>
      buttons?.find(({ text }) => text === 'Pay')?.onPress?.(),
    );
});

test('the creator who is chosen is credited with what the user buys from then on', async () => {
  const { connection, store } = await openApp(() => undefined);
  store.dispatch(SET_CATEGORY(2));
  store.dispatch(fetchProducts());
  await waitFor(() => expect(store.getState().screens.funds.Home.streamers).not.toEqual([]));
  const [creator] = store.getState().screens.funds.Home.streamers;
  if (!creator) throw new Error('No creators');

  await settle(() => viewCreatorCodes());
  await settle(async () => fireEvent.press(await screen.findByText(creator.username)));
  await waitFor(() => expect(screen.queryByText(creator.username)).toBeNull());

  store.dispatch(collectPurchases());
  store.dispatch(purchaseProduct({ identifier: 'nuvra.5_dollars' }));
  const receipt = () => connection.requests.find(({ url }) => url.includes('balance/apple/iap'));
  await waitFor(() => expect(receipt()).toBeDefined());
  expect(await receipt()?.json()).toMatchObject({ streamerId: Number(creator.streamerId) });
});

test('the creator’s bar names the choice and takes it back', async () => {
  const { store } = await startSignedIn();
  store.dispatch(SET_CATEGORY(2));
  renderScreen(<FundsHomeVariant />, store);
  await screen.findByText('CHOOSE A STREAMER');
  await screen.findByRole('button', { name: 'Streamer Bundle' });
  const [creator] = store.getState().screens.funds.Home.streamers;
  await settle(() => store.dispatch(setStreamerCode({ streamer: Number(creator?.streamerId) })));
  await press(`REMOVE ${creator?.username}`);
  await screen.findByText('CHOOSE A STREAMER');
});

test('nuvcoins buy silver coins at the sale price; a refusal is told and leaves the question open', async () => {
  const { connection, store, user } = await openApp(() => undefined);
  const funds = () => connection.world.funds.of(user.id);
  const before = funds();
  store.dispatch(fetchFundProducts());
  await waitFor(() => expect(store.getState().screens.funds.Home.silvercoins).not.toEqual([]));
  const onSale = store.getState().screens.funds.Home.silvercoins.find((product) => product.onSale);
  if (!onSale) throw new Error('No sale');

  await connection.dev('fault', { path: `balance/fund-costs/${onSale.id}`, error: 'Sold out.', times: 1 });
  await settle(() => confirmBuyFundProduct(onSale));
  await press('PURCHASE');
  await waitFor(() => expect(store.getState().notifications[0]?.subtitle).toBe('Sold out.'));
  expect(funds()).toEqual(before);
  skipCooldown();
  await press('PURCHASE');
  await waitFor(() => expect(screen.queryByText('Confirm Buy Product')).toBeNull());
  expect(funds()).toMatchObject({
    deruduvi: before.deruduvi - Number(onSale.deruduvIaleCost),
    silvercoins: before.silvercoins + onSale.silvercoins,
  });
});
