import * as iap from 'expo-iap';
import { AppState } from 'react-native';

/** The unfinished purchases in the phone's store. */
const mockUnfinished: { id: string }[] = [];
let mockPurchaseUpdated: (purchase: object) => void = () => undefined;

jest.mock('expo-iap', () => ({
  initConnection: jest.fn(async () => true),
  endConnection: jest.fn(),
  purchaseUpdatedListener: jest.fn((listener) => {
    mockPurchaseUpdated = listener;
  }),
  getReceiptDataIOS: jest.fn(),
  requestReceiptRefreshIOS: jest.fn(),
  getPendingTransactionsIOS: async () => mockUnfinished,
  getAvailablePurchases: async () => mockUnfinished,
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

const PENDING = { purchaseState: 'pending' } as const;

let purchases: typeof import('./purchases');
const onPurchase = jest.fn();

function startOn(platformName: string) {
  jest.doMock('./device', () => ({ platformName }));
  jest.isolateModules(() => {
    purchases = require('./purchases');
  });
}

beforeEach(() => {
  jest.clearAllMocks();
  mockUnfinished.length = 0;
  startOn('ios');
});

const failWith = (code: string) =>
  store.requestPurchase.mockRejectedValueOnce(Object.assign(new Error(code), { code }));

test('the store gets the buyer’s id and returns it with the purchase, even after a restart', async () => {
  await purchases.watchPurchases(onPurchase);
  store.requestPurchase.mockResolvedValueOnce(null);
  expect(await purchases.buyProduct('coins', 42)).toBe('paid');
  const apple = store.requestPurchase.mock.lastCall?.[0].request.apple ?? {};
  mockUnfinished.push(bought('1', apple), bought('2', PENDING), bought('3'));
  await purchases.watchPurchases(onPurchase);
  expect(onPurchase.mock.calls).toEqual([
    [{ id: '1', identifier: 'coins', proof: 'token 1', order: '1', buyer: 42 }],
    [expect.objectContaining({ id: '3', buyer: undefined })],
  ]);
});

test.each<[platform: string, respond: () => unknown]>([
  ['ios', () => failWith('deferred-payment')],
  ['android', () => store.requestPurchase.mockResolvedValueOnce([bought('1', PENDING)] as iap.Purchase[])],
])('on %s, a pending purchase is reported once it is approved', async (platform, respond) => {
  startOn(platform);
  await purchases.watchPurchases(onPurchase);
  respond();
  expect(await purchases.buyProduct('coins', 42)).toBe('pending');
  expect(onPurchase).not.toHaveBeenCalled();
  mockPurchaseUpdated(bought('1'));
  expect(onPurchase).toHaveBeenCalledWith(expect.objectContaining({ id: '1' }));
});

test('purchases that were approved in the background are reported when the app returns to the foreground', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await purchases.watchPurchases(onPurchase);
  await purchases.watchPurchases(onPurchase);
  expect(listen).toHaveBeenCalledTimes(1);
  mockUnfinished.push(bought('1'));
  for (const state of ['background', 'active'] as const) listen.mock.lastCall?.[1](state);
  await new Promise(process.nextTick);
  expect(onPurchase).toHaveBeenCalledTimes(1);
});

test('the iPhone’s receipt is read for each request, and a missing one is requested from Apple once per purchase', async () => {
  const proofs = async (id: string, count: number) => {
    const found = [];
    while (found.length < count)
      found.push(await purchases.proofOf({ id, identifier: 'coins', proof: 'token' }));
    return found;
  };
  store.getReceiptDataIOS.mockResolvedValue('');
  store.requestReceiptRefreshIOS
    .mockResolvedValueOnce('first receipt')
    .mockRejectedValue(new Error('No password'));
  expect(await proofs('1', 1)).toEqual(['first receipt']);
  expect(await proofs('2', 2)).toEqual(['token', 'token']);
  expect(store.requestReceiptRefreshIOS).toHaveBeenCalledTimes(2);
  store.getReceiptDataIOS.mockResolvedValueOnce('receipt').mockResolvedValueOnce('newer receipt');
  expect(await proofs('3', 2)).toEqual(['receipt', 'newer receipt']);
  expect(store.requestReceiptRefreshIOS).toHaveBeenCalledTimes(2);
});

test.each([
  ['user-cancelled', 'cancelled'],
  ['network-error', 'cancelled'],
  ['already-owned', 'owned'],
])('the store’s error "%s" counts as "%s"', async (code, outcome) => {
  failWith(code);
  expect(await purchases.buyProduct('coins', 42)).toBe(outcome);
});

test('buying fails if purchases aren’t allowed on the phone', async () => {
  store.initConnection.mockResolvedValueOnce(false);
  expect(await purchases.buyProduct('coins', 42)).toBe('notAllowed');
});

test('all calls share one connection, which stays open and is replaced if it is lost', async () => {
  await Promise.all([
    purchases.watchPurchases(onPurchase),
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

test('the right purchase is finished as a consumable, so that the product can be bought again', async () => {
  await purchases.finishPurchase({ id: '2', identifier: 'coins', proof: '' });
  expect(store.finishTransaction.mock.calls).toEqual([
    [{ purchase: expect.objectContaining({ id: '2', productId: 'coins' }), isConsumable: true }],
  ]);
});

test.each(['ios', 'android'])(
  'on %s, the store keeps a paid purchase until it is finished',
  async (platform) => {
    startOn(platform);
    await purchases.watchPurchases(onPurchase);
    store.finishTransaction.mockImplementation(async ({ purchase }) => {
      mockUnfinished.splice(
        0,
        mockUnfinished.length,
        ...mockUnfinished.filter(({ id }) => id !== purchase.id),
      );
    });
    mockUnfinished.push(bought('1'), bought('2'));
    // The app may not know these purchases yet.
    failWith('already-owned');
    await purchases.buyProduct('coins', 42);
    const reported = onPurchase.mock.calls.flat();
    const areUnfinished = () => Promise.all(reported.map(purchases.isUnfinished));
    expect(await areUnfinished()).toEqual([true, true]);
    await purchases.finishPurchase(reported[1]);
    expect(await areUnfinished()).toEqual([true, false]);
  },
);
