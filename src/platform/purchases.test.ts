import * as iap from 'expo-iap';

/** What the phone's store holds until it is finished. */
const mockHeld: object[] = [];
let mockTell: (purchase: object) => void = () => undefined;

jest.mock('expo-iap', () => ({
  initConnection: jest.fn(async () => true),
  endConnection: jest.fn(),
  purchaseUpdatedListener: jest.fn((tell) => {
    mockTell = tell;
  }),
  getReceiptDataIOS: async () => 'app receipt',
  getPendingTransactionsIOS: async () => mockHeld,
  finishTransaction: jest.fn(),
  fetchProducts: jest.fn(async () => []),
  requestPurchase: jest.fn(),
}));
const store = jest.mocked(iap);

const bought = (id: string, fields: object = {}) => ({
  id,
  transactionId: id,
  productId: 'coins',
  store: 'apple',
  purchaseState: 'purchased',
  purchaseToken: `token ${id}`,
  ...fields,
});

let purchases: typeof import('./purchases');
const tell = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  mockHeld.length = 0;
  jest.isolateModules(() => {
    purchases = require('./purchases');
  });
});

const failWith = (code: string) =>
  store.requestPurchase.mockRejectedValueOnce(Object.assign(new Error(code), { code }));

test('the buyer goes to the store and comes back with the purchase, also at a later start', async () => {
  await purchases.watchPurchases(tell);
  store.requestPurchase.mockResolvedValueOnce(null);
  expect(await purchases.buyProduct('coins', 42)).toBe('paid');
  const apple = store.requestPurchase.mock.lastCall?.[0].request.apple ?? {};
  mockHeld.push(bought('1', apple), bought('2', { purchaseState: 'pending' }), bought('3'));
  await purchases.watchPurchases(tell);
  expect(tell.mock.calls).toEqual([
    [{ id: '1', identifier: 'coins', proof: 'app receipt', order: '1', buyer: 42 }],
    [expect.objectContaining({ id: '3', buyer: undefined })],
  ]);
});

test('what is approved hours later is told then', async () => {
  await purchases.watchPurchases(tell);
  failWith('deferred-payment');
  expect(await purchases.buyProduct('coins', 42)).toBe('pending');
  expect(tell).not.toHaveBeenCalled();
  mockTell(bought('1'));
  await Promise.resolve();
  await Promise.resolve();
  expect(tell).toHaveBeenCalledWith(expect.objectContaining({ id: '1' }));
});

test.each([
  ['user-cancelled', 'cancelled'],
  ['network-error', 'cancelled'],
  ['already-owned', 'owned'],
])('an answer of %s counts as %s', async (code, outcome) => {
  failWith(code);
  expect(await purchases.buyProduct('coins', 42)).toBe(outcome);
});

test('a phone that may not buy says so', async () => {
  store.initConnection.mockResolvedValueOnce(false);
  expect(await purchases.buyProduct('coins', 42)).toBe('notAllowed');
});

test('all uses share one connection that nobody closes; a lost one is opened again', async () => {
  await Promise.all([
    purchases.watchPurchases(tell),
    purchases.loadProductDetails([{ identifier: 'coins', title: '', description: '', cost: 1 }]),
  ]);
  expect(store.initConnection).toHaveBeenCalledTimes(1);
  failWith('service-disconnected');
  await purchases.buyProduct('coins', 42);
  await purchases.buyProduct('coins', 42);
  expect(store.initConnection).toHaveBeenCalledTimes(2);
  expect(store.purchaseUpdatedListener).toHaveBeenCalledTimes(1);
  expect(store.endConnection).not.toHaveBeenCalled();
});

test('finishes the purchase that is meant, as something that can be bought again', async () => {
  mockHeld.push(bought('1'), bought('2'));
  await purchases.finishPurchase('2');
  expect(store.finishTransaction.mock.calls).toEqual([[{ purchase: bought('2'), isConsumable: true }]]);
  await purchases.finishPurchase('3');
  expect(store.finishTransaction).toHaveBeenCalledTimes(1);
});
