import type { Purchase, PurchaseAndroid, PurchaseIOS } from 'expo-iap';
import { platformName } from './device';
import { onForeground } from './foreground';

export interface StoreProductDetails {
  identifier: string;
  title: string;
  description: string;
  price: number;
  currencySymbol: string;
  currencyCode: string;
  priceString: string;
}

/** A product to look up in the store. Phones only use its identifier; the browser's simulated store uses the rest. */
export interface WantedProduct {
  identifier: string;
  title: string;
  description: string;
  cost: number;
}

/** A paid purchase. The store may report it again until `finishPurchase` is called. */
export interface StorePurchase {
  /** Unique, unlike `identifier`: the same product can be bought several times. */
  id: string;
  identifier: string;
  /** Proof of payment. Use `proofOf` to get the one for the service. */
  proof: string;
  /** The store's order number. May be missing, for example for gift codes. */
  order?: string;
  /** Id of the user who paid. Missing if the product was bought outside the app. */
  buyer?: number;
}

/** `owned`: the store won't sell the product again until its last purchase is finished. */
export type PurchaseOutcome = 'paid' | 'pending' | 'cancelled' | 'notAllowed' | 'owned';

type Store = typeof import('expo-iap');

/** Maps the store's error codes to outcomes. All other errors count as `cancelled`. */
const OUTCOMES = new Map<unknown, PurchaseOutcome>([
  ['already-owned', 'owned'],
  ['deferred-payment', 'pending'],
  ['pending', 'pending'],
  ['iap-not-available', 'notAllowed'],
]);

const CONNECTION_LOST: unknown[] = ['service-disconnected', 'connection-closed', 'not-prepared'];

const codeOf = (error: unknown) => (error instanceof Error && 'code' in error ? error.code : undefined);

/** Converts a user's id to a UUID: Apple accepts only that to identify the buyer. */
const accountOf = (userId: number) => `00000000-0000-4000-8000-${String(userId).padStart(12, '0')}`;
const buyerOf = (account: string | null | undefined) =>
  Number(account?.match(/^00000000-0000-4000-8000-(\d{12})$/)?.[1]) || undefined;

let notifyApp: (purchase: StorePurchase) => void = () => undefined;

function report(purchase: Purchase): void {
  // A pending purchase is reported again once it is approved.
  if (purchase.purchaseState !== 'purchased') return;
  const { appAccountToken } = purchase as PurchaseIOS;
  const { obfuscatedAccountIdAndroid } = purchase as PurchaseAndroid;
  notifyApp({
    id: purchase.id,
    identifier: purchase.productId,
    proof: purchase.purchaseToken ?? '',
    order: (purchase as PurchaseIOS | PurchaseAndroid).transactionId ?? undefined,
    buyer: buyerOf(purchase.store === 'apple' ? appAccountToken : obfuscatedAccountIdAndroid),
  });
}

let isListening = false;

async function open(): Promise<Store> {
  // Imported only when needed, so that the first screen doesn't wait for it.
  const store = await import('expo-iap');
  if (!isListening) store.purchaseUpdatedListener(report);
  isListening = true;
  if (await store.initConnection()) return store;
  throw Object.assign(new Error('This phone may not buy'), { code: 'iap-not-available' });
}

let connection: Promise<Store> | undefined;

/** Runs `work` with the connection to the store. All calls share it, so it must stay open. */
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
  // On iPhones, the "available" purchases don't include consumables such as coins.
  platformName === 'ios' ? store.getPendingTransactionsIOS() : store.getAvailablePurchases();

/** Whether the store still has the purchase. After a refund, it may be gone. Rejects if the store can't be reached. */
export const isUnfinished = ({ id }: StorePurchase): Promise<boolean> =>
  withStore(async (store) => (await unfinished(store)).some((one) => one.id === id));

/** Leaves out products that the store doesn't know. */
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
 * Reports all paid purchases that aren't finished: first those from earlier runs of the app, then each new one, even if
 * it is approved hours later. The same purchase may be reported more than once.
 */
export async function watchPurchases(onPurchase: (purchase: StorePurchase) => void): Promise<void> {
  notifyApp = onPurchase;
  // The store may not report purchases that are approved while the app is in the background.
  if (!isWatching) onForeground(() => void reportUnfinished().catch(() => undefined));
  isWatching = true;
  await reportUnfinished();
}

/** The paid purchase is reported to the listener of `watchPurchases`. */
export async function buyProduct(identifier: string, userId: number): Promise<PurchaseOutcome> {
  const account = accountOf(userId);
  try {
    return await withStore(async (store) => {
      const response = await store.requestPurchase({
        type: 'in-app',
        request: {
          apple: { sku: identifier, appAccountToken: account },
          google: { skus: [identifier], obfuscatedAccountId: account },
        },
      });
      const purchases = [response ?? []].flat();
      purchases.forEach(report);
      return purchases.some(({ purchaseState }) => purchaseState === 'pending') ? 'pending' : 'paid';
    });
  } catch (error) {
    const outcome = OUTCOMES.get(codeOf(error)) ?? 'cancelled';
    // An earlier purchase of this product isn't finished. Report it again, in case the app has missed it.
    if (outcome === 'owned') await reportUnfinished().catch(() => undefined);
    return outcome;
  }
}

/** Purchases for which Apple was asked for a missing receipt: once each, as the user may have to enter a password. */
const refreshedFor = new Set<string>();

/**
 * Returns the proof of payment for the service. On iPhones, this is one receipt for all purchases. A new purchase may
 * be added to it a moment late, so call this again for every request.
 */
export async function proofOf({ id, proof }: StorePurchase): Promise<string> {
  if (platformName !== 'ios') return proof;
  const { getReceiptDataIOS, requestReceiptRefreshIOS } = await import('expo-iap');
  const receipt = await getReceiptDataIOS().catch(() => '');
  if (receipt || refreshedFor.has(id)) return receipt || proof;
  refreshedFor.add(id);
  return (await requestReceiptRefreshIOS().catch(() => '')) || proof;
}

/** Call once the user has received the product. Until then, the store doesn't sell it to them again. */
export async function finishPurchase({ id, identifier }: StorePurchase): Promise<void> {
  await withStore(async (store) => {
    const purchase =
      platformName === 'ios'
        ? // Don't search the store's list: the purchase may not be in it yet, and its id is enough to finish it.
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
