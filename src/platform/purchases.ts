import type { Purchase, PurchaseAndroid, PurchaseIOS } from 'expo-iap';
import { platformName } from './device';
import { onForeground } from './foreground';

/** What the platform's store says of one product, in the buyer's language and money. */
export interface StoreProductDetails {
  identifier: string;
  title: string;
  description: string;
  price: number;
  currencySymbol: string;
  currencyCode: string;
  /** The price as the store writes it. */
  priceString: string;
}

/** A product as it is asked for; all but the identifier is only read by the browser's stand-in. */
export interface WantedProduct {
  identifier: string;
  title: string;
  description: string;
  cost: number;
}

/** Something that has been paid for. The store reports it at every start until it is finished. */
export interface StorePurchase {
  /** Tells it from others of the same product. */
  id: string;
  /** The product's. */
  identifier: string;
  /** What the service verifies; see `proofOf`. */
  proof: string;
  /** The number of the order; a gift code has none. */
  order?: string;
  /** The id of the user who paid; absent for what was bought outside the app. */
  buyer?: number;
}

/** `owned`: the store doesn't sell the product again before its last purchase is finished. */
export type PurchaseOutcome = 'paid' | 'pending' | 'cancelled' | 'notAllowed' | 'owned';

type Store = typeof import('expo-iap');

/** All that isn't among them counts as cancelled. */
const OUTCOMES = new Map<unknown, PurchaseOutcome>([
  ['already-owned', 'owned'],
  ['deferred-payment', 'pending'],
  ['pending', 'pending'],
  ['iap-not-available', 'notAllowed'],
]);

const CONNECTION_LOST: unknown[] = ['service-disconnected', 'connection-closed', 'not-prepared'];

const codeOf = (error: unknown) => (error instanceof Error && 'code' in error ? error.code : undefined);

/** The stores note the buyer as a UUID. */
const accountOf = (userId: number) => `00000000-0000-4000-8000-${String(userId).padStart(12, '0')}`;
const buyerOf = (account: string | null | undefined) =>
  Number(account?.match(/^00000000-0000-4000-8000-(\d{12})$/)?.[1]) || undefined;

let tellApp: (purchase: StorePurchase) => void = () => undefined;

function report(purchase: Purchase): void {
  // One that is pending comes again once it has been approved.
  if (purchase.purchaseState !== 'purchased') return;
  const { appAccountToken } = purchase as PurchaseIOS;
  const { obfuscatedAccountIdAndroid } = purchase as PurchaseAndroid;
  tellApp({
    id: purchase.id,
    identifier: purchase.productId,
    proof: purchase.purchaseToken ?? '',
    order: (purchase as PurchaseIOS | PurchaseAndroid).transactionId ?? undefined,
    buyer: buyerOf(purchase.store === 'apple' ? appAccountToken : obfuscatedAccountIdAndroid),
  });
}

let isListening = false;

async function open(): Promise<Store> {
  // Loaded when needed: phones without a store lack the module.
  const store = await import('expo-iap');
  if (!isListening) store.purchaseUpdatedListener(report);
  isListening = true;
  if (await store.initConnection()) return store;
  throw Object.assign(new Error('This phone may not buy'), { code: 'iap-not-available' });
}

let connection: Promise<Store> | undefined;

/** The one connection stays open: closing it after one use would end all others. */
async function withStore<Result>(work: (store: Store) => Promise<Result>): Promise<Result> {
  connection ??= open().catch((error) => {
    connection = undefined;
    throw error;
  });
  const store = await connection;
  try {
    return await work(store);
  } catch (error) {
    if (CONNECTION_LOST.includes(codeOf(error))) connection = undefined;
    throw error;
  }
}

const unfinished = (store: Store): Promise<Purchase[]> =>
  // An iPhone's "available" ones lack what is used up.
  platformName === 'ios' ? store.getPendingTransactionsIOS() : store.getAvailablePurchases();

/** Whether the store still holds what was paid for. What it has refunded is gone. Fails when it can't be asked. */
export const isUnfinished = ({ id }: StorePurchase): Promise<boolean> =>
  withStore(async (store) => (await unfinished(store)).some((one) => one.id === id));

/** Asks the phone's own store. Products that it doesn't know are left out. */
export async function loadProductDetails(products: readonly WantedProduct[]): Promise<StoreProductDetails[]> {
  if (products.length === 0) return [];
  const skus = [...new Set(products.map(({ identifier }) => identifier))];
  const found = await withStore((store) => store.fetchProducts({ skus, type: 'in-app' }));
  return (found ?? []).map(({ id, title, description, price, currency, displayPrice }) => ({
    identifier: id,
    title,
    description,
    price: price ?? 0,
    currencyCode: currency,
    currencySymbol: displayPrice.charAt(0),
    priceString: displayPrice,
  }));
}

const reportUnfinished = () => withStore(async (store) => (await unfinished(store)).forEach(report));

let isWatching = false;

/**
 * Tells of all that has been paid for and isn't finished: first what earlier runs have left, then every new
 * purchase, also one that was approved hours later. The same purchase may come more than once.
 */
export async function watchPurchases(tell: (purchase: StorePurchase) => void): Promise<void> {
  tellApp = tell;
  // An app that sleeps isn't told what has been approved meanwhile.
  if (!isWatching) onForeground(() => void reportUnfinished().catch(() => undefined));
  isWatching = true;
  await reportUnfinished();
}

/** Opens the store's till. What has been paid for comes to whoever watches. */
export async function buyProduct(identifier: string, userId: number): Promise<PurchaseOutcome> {
  const account = accountOf(userId);
  try {
    return await withStore(async (store) => {
      const answer = await store.requestPurchase({
        type: 'in-app',
        request: {
          apple: { sku: identifier, appAccountToken: account },
          google: { skus: [identifier], obfuscatedAccountId: account },
        },
      });
      const purchases = [answer ?? []].flat();
      purchases.forEach(report);
      return purchases.some(({ purchaseState }) => purchaseState === 'pending') ? 'pending' : 'paid';
    });
  } catch (error) {
    const outcome = OUTCOMES.get(codeOf(error)) ?? 'cancelled';
    // The app may never have heard of that earlier purchase.
    if (outcome === 'owned') await reportUnfinished().catch(() => undefined);
    return outcome;
  }
}

/** The purchases for which an iPhone's receipt has been fetched: the phone may ask for the Apple password each time. */
const fetchedFor = new Set<string>();

/**
 * What the service verifies. An iPhone has one receipt for all purchases, and the newest may come into it a moment
 * late: it is read anew for each post. Before the first purchase of all there may be none.
 */
export async function proofOf({ id, proof }: StorePurchase): Promise<string> {
  if (platformName !== 'ios') return proof;
  const { getReceiptDataIOS, requestReceiptRefreshIOS } = await import('expo-iap');
  const receipt = await getReceiptDataIOS().catch(() => '');
  if (receipt || fetchedFor.has(id)) return receipt || proof;
  fetchedFor.add(id);
  return (await requestReceiptRefreshIOS().catch(() => '')) || proof;
}

/** The purchase has been credited: the store may forget it, and sell the product again. */
export async function finishPurchase({ id, identifier }: StorePurchase): Promise<void> {
  await withStore(async (store) => {
    const purchase =
      platformName === 'ios'
        ? // Its list may not be complete yet, and an id is enough.
          applePurchase(id, identifier)
        : (await store.getAvailablePurchases()).find((one) => one.id === id);
    if (purchase) await store.finishTransaction({ purchase, isConsumable: true });
  });
}

const applePurchase = (id: string, productId: string): PurchaseIOS => ({
  id,
  transactionId: id,
  productId,
  store: 'apple',
  purchaseState: 'purchased',
  quantity: 1,
  isAutoRenewing: false,
  transactionDate: 0,
});
