import * as iap from 'expo-iap';
import { AppState } from 'react-native';

/** What the phone's store holds until it is finished. */
const mockHeld: { id: string }[] = [];
let mockTell: (purchase: object) => void = () => undefined;

jest.mock('expo-iap', () => ({
  initConnection: jest.fn(async () => true),
  endConnection: jest.fn(),
  purchaseUpdatedListener: jest.fn((tell) => {
    mockTell = tell;
  }),
  getReceiptDataIOS: jest.fn(),
  requestReceiptRefreshIOS: jest.fn(),
  getPendingTransactionsIOS: async () => mockHeld,
  getAvailablePurchases: async () => mockHeld,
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
const tell = jest.fn();

function startOn(platformName: string) {
  jest.doMock('./device', () => ({ platformName }));
  jest.isolateModules(() => {
    purchases = require('./purchases');
  });
}

beforeEach(() => {
  jest.clearAllMocks();
  mockHeld.length = 0;
  startOn('ios');
});

const failWith = (code: string) =>
  store.requestPurchase.mockRejectedValueOnce(Object.assign(new Error(code), { code }));

test('the buyer goes to the store and comes back with the purchase, also at a later start', async () => {
  await purchases.watchPurchases(tell);
  store.requestPurchase.mockResolvedValueOnce(null);
  expect(await purchases.buyProduct('coins', 42)).toBe('paid');
  const apple = store.requestPurchase.mock.lastCall?.[0].request.apple ?? {};
  mockHeld.push(bought('1', apple), bought('2', PENDING), bought('3'));
  await purchases.watchPurchases(tell);
  expect(tell.mock.calls).toEqual([
    [{ id: '1', identifier: 'coins', proof: 'token 1', order: '1', buyer: 42 }],
    [expect.objectContaining({ id: '3', buyer: undefined })],
  ]);
});

test.each<[platform: string, answer: () => unknown]>([
  ['ios', () => failWith('deferred-payment')],
  ['android', () => store.requestPurchase.mockResolvedValueOnce([bought('1', PENDING)] as iap.Purchase[])],
])('on %s what is approved hours later is told then', async (platform, answer) => {
  startOn(platform);
  await purchases.watchPurchases(tell);
  answer();
  expect(await purchases.buyProduct('coins', 42)).toBe('pending');
  expect(tell).not.toHaveBeenCalled();
  mockTell(bought('1'));
  expect(tell).toHaveBeenCalledWith(expect.objectContaining({ id: '1' }));
});

test('what was approved while the app slept is told when it is back in front', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await purchases.watchPurchases(tell);
  await purchases.watchPurchases(tell);
  expect(listen).toHaveBeenCalledTimes(1);
  mockHeld.push(bought('1'));
  for (const state of ['background', 'active'] as const) listen.mock.lastCall?.[1](state);
  await new Promise(process.nextTick);
  expect(tell).toHaveBeenCalledTimes(1);
});

test('an iPhone’s receipt is read anew for each post, and fetched once for a purchase where there is none', async () => {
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
  await purchases.finishPurchase({ id: '2', identifier: 'coins', proof: '' });
  expect(store.finishTransaction.mock.calls).toEqual([
    [{ purchase: expect.objectContaining({ id: '2', productId: 'coins' }), isConsumable: true }],
  ]);
});

test.each(['ios', 'android'])(
  'on %s the store keeps what was paid for until it is finished',
  async (platform) => {
    startOn(platform);
    await purchases.watchPurchases(tell);
    store.finishTransaction.mockImplementation(async ({ purchase }) => {
      mockHeld.splice(0, mockHeld.length, ...mockHeld.filter(({ id }) => id !== purchase.id));
    });
    mockHeld.push(bought('1'), bought('2'));
    // The app may never have heard of them.
    failWith('already-owned');
    await purchases.buyProduct('coins', 42);
    const told = tell.mock.calls.flat();
    const areUnfinished = () => Promise.all(told.map(purchases.isUnfinished));
    expect(await areUnfinished()).toEqual([true, true]);
    await purchases.finishPurchase(told[1]);
    expect(await areUnfinished()).toEqual([true, false]);
  },
);
