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

/** Asks the phone's own store. Products that it doesn't know are left out. */
export async function loadProductDetails(products: readonly WantedProduct[]): Promise<StoreProductDetails[]> {
  if (products.length === 0) return [];
  // Loaded when needed: phones without a store lack the module.
  const { endConnection, fetchProducts, initConnection } = await import('expo-iap');
  await initConnection();
  try {
    const skus = [...new Set(products.map(({ identifier }) => identifier))];
    const found = (await fetchProducts({ skus, type: 'in-app' })) ?? [];
    return found.map(({ id, title, description, price, currency, displayPrice }) => ({
      identifier: id,
      title,
      description,
      price: price ?? 0,
      currencyCode: currency,
      currencySymbol: displayPrice.charAt(0),
      priceString: displayPrice,
    }));
  } finally {
    endConnection().catch(() => undefined);
  }
}
