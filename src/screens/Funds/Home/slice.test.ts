/*
 * Tests how the shop's state is filled: products from the service, prices from the phone's store,
 * creators and fund products. Only the phone's store is mocked, through `ask`, so each test
 * decides what it answers and when. Loads run in the background after a dispatch, so the tests
 * wait for a change in the state before they check the rest.
 */
import { waitFor } from '@testing-library/react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { loadProductDetails } from '@/platform/purchases';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchFundProducts, fetchProducts, fundsSlice, withStoreDetails } from './slice';

jest.mock('@/platform/purchases', () => ({ loadProductDetails: jest.fn() }));
const ask = jest.mocked(loadProductDetails);

/**
 * Title and description differ from the service's, so a test can tell which of the two was kept.
 */
const details = (identifier: string, priceString: string) => ({
  identifier,
  priceString,
  title: 'Store title',
  description: 'Store text',
  price: 1,
  currencySymbol: '€',
  currencyCode: 'EUR',
});

test('products show the prices of the phone’s store, and are kept if the store fails', async () => {
  const { store } = await startSignedIn();
  const funds = () => store.getState().screens.funds.Home;
  // Answers for the first product alone, and twice. Details are keyed by identifier and the later
  // entry wins, so one entry with "5 €" remains, and the second product stays without details.
  ask.mockImplementation(async ([first]) => {
    const id = first?.identifier ?? '';
    return [details(id, '4 €'), details(id, '5 €')];
  });
  store.dispatch(fetchProducts());
  await waitFor(() => expect(Object.keys(funds().productDetails)).toHaveLength(1));
  const [known, unknown] = funds().funds;
  if (!known || !unknown) throw new Error('No products');
  // The store's title and price win, while its description moves to `storeDescription` and leaves
  // the service's text in place.
  expect(withStoreDetails(known, funds().productDetails)).toMatchObject({
    title: 'Store title',
    priceString: '5 €',
    description: known.description,
    storeDescription: 'Store text',
  });
  expect(withStoreDetails(unknown, funds().productDetails)).toEqual(unknown);

  // A failed load sets `error` and lowers the counter without touching `productDetails`, so the
  // earlier prices stay visible.
  ask.mockRejectedValue(new Error('No store'));
  store.dispatch(fetchProducts());
  await waitFor(() => expect(funds()).toMatchObject({ loading: 0, error: 'No store' }));
  expect(funds().productDetails[known.identifier]).toBeDefined();
});

test('prices that arrive late don’t overwrite those of the next category', async () => {
  const { store } = await startSignedIn();
  const funds = () => store.getState().screens.funds.Home;
  // Holds the promise's `resolve`, so the test can deliver the first category's prices whenever it
  // wants.
  let answer: (late: ReturnType<typeof details>[]) => void = () => undefined;
  ask.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  // Clears the recorded calls for the count below, but keeps the pending answer queued above.
  // `mockReset` would drop it.
  ask.mockClear();
  store.dispatch(fetchProducts());
  // The first load must have begun before the category changes, because it remembers the category
  // at its start and compares it when the answer arrives.
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  ask.mockResolvedValue([details('next', '5 €')]);
  store.dispatch(SET_CATEGORY(2));
  store.dispatch(fetchProducts());
  await waitFor(() => expect(funds().productDetails.next).toBeDefined());
  answer([details('first', '4 €')]);
  // The counter reaches 0 only after the late answer has been handled as well, so the check that
  // follows can't pass too early.
  await waitFor(() => expect(funds().loading).toBe(0));
  expect(Object.keys(funds().productDetails)).toEqual(['next']);
});

test('creators are loaded only in their category, and kept in the others', async () => {
  const { store } = await startSignedIn();
  ask.mockResolvedValue([]);
  const creators = () => store.getState().screens.funds.Home.streamers.length;
  store.dispatch(SET_CATEGORY(2));
  store.dispatch(fetchProducts());
  await waitFor(() => expect(creators()).toBeGreaterThan(0));
  const before = creators();
  // Outside category 2 a response doesn't dispatch `SET_STREAMERS`, so the list loaded before must
  // still be there.
  store.dispatch(SET_CATEGORY(1));
  store.dispatch(fetchProducts());
  await waitFor(() => expect(store.getState().screens.funds.Home.loading).toBe(0));
  expect(creators()).toBe(before);
});

test('fund products may arrive as a list or already grouped', async () => {
  const { store } = await startSignedIn();
  store.dispatch(fetchFundProducts());
  const funds = () => store.getState().screens.funds.Home;
  await waitFor(() => expect(funds().silvercoins.length).toBeGreaterThan(0));
  expect(funds().craftingcoins.every(({ craftingcoins }) => craftingcoins > 0)).toBe(true);
  // Sends the grouped form directly, with one group. The group left out ends up as an empty list
  // instead of keeping its old products.
  store.dispatch(fundsSlice.actions.SET_FUND_PRODUCTS({ craftingcoin: funds().craftingcoins }));
  expect(funds().silvercoins).toEqual([]);
});
