import type { Platform } from './Phone';

interface Sale {
  id: string;
  productId: string;
}

/** What has been paid for, by its id, until the app has finished it. */
export type Sales = Map<string, Sale>;

/** An iPhone is asked for one product, and Android for a list. */
interface Order {
  request?: { apple: { sku: string; appAccountToken: string } };
  skus?: string[];
  obfuscatedAccountId?: string;
}

/** The phone's own store. Whoever presses BUY has paid. */
export function phoneStore(platform: Platform, sales: Sales) {
  const isApple = platform === 'ios';
  const unfinished = async () => [...sales.values()];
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
    requestPurchase: async ({ request, skus = [], obfuscatedAccountId }: Order) => {
      const id = `sale-${Date.now()}`;
      const sale = {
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
      sales.set(id, sale);
      return [sale];
    },
    getPendingTransactionsIOS: unfinished,
    getAvailableItems: unfinished,
    /** One for all purchases; the local service reads the product from its beginning. */
    getReceiptDataIOS: async () =>
      [...sales.values()].map(({ id, productId }) => `${productId}:${id}`).join(),
    finishTransaction: async ({ id }: Sale) => void sales.delete(id),
    consumePurchaseAndroid: async (token: string) => void sales.delete(token),
  };
}
