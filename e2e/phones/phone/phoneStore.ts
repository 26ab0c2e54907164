import type { Platform } from './Phone';

interface Purchase {
  id: string;
  productId: string;
}

/** Purchases that have been paid for but not finished by the app, by id. */
export type Purchases = Map<string, Purchase>;

/** What `expo-iap` passes on: one product id on iPhones, a list on Android. */
interface PurchaseRequest {
  request?: { apple: { sku: string; appAccountToken: string } };
  skus?: string[];
  obfuscatedAccountId?: string;
}

/** Replaces Apple's or Google's store for in-app purchases. Every purchase is paid for immediately. */
export function phoneStore(platform: Platform, purchases: Purchases) {
  const isApple = platform === 'ios';
  const unfinished = async () => [...purchases.values()];
  return {
    initConnection: async () => true,
    fetchProducts: async (first: { skus: string[] }, second: string[]) =>
      (isApple ? first.skus : second).map((id) => ({
        id,
        platform,
        title: id,
        description: '',
        price: 1,
        currency: 'EUR',
        displayPrice: '€1.00',
      })),
    requestPurchase: async ({ request, skus = [], obfuscatedAccountId }: PurchaseRequest) => {
      const id = `purchase-${Date.now()}`;
      const purchase = {
        id,
        transactionId: id,
        productId: request?.apple.sku ?? skus[0] ?? '',
        purchaseToken: id,
        store: isApple ? 'apple' : 'google',
        purchaseState: 'purchased',
        transactionDate: Date.now(),
        quantity: 1,
        isAutoRenewing: false,
        appAccountToken: request?.apple.appAccountToken,
        obfuscatedAccountIdAndroid: obfuscatedAccountId,
      };
      purchases.set(id, purchase);
      return [purchase];
    },
    getPendingTransactionsIOS: unfinished,
    getAvailableItems: unfinished,
    /** Apple has one receipt for all purchases. The local service credits only the first product in it. */
    getReceiptDataIOS: async () =>
      [...purchases.values()].map(({ id, productId }) => `${productId}:${id}`).join(),
    finishTransaction: async ({ id }: Purchase) => void purchases.delete(id),
    consumePurchaseAndroid: async (token: string) => void purchases.delete(token),
  };
}
