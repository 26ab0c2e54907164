import type { StoreProductDetails, WantedProduct } from './purchases';

export type { StoreProductDetails, WantedProduct };

/** A browser has no such store: this one sells everything, in dollars, at the catalogue's price. */
export const loadProductDetails = async (
  products: readonly WantedProduct[],
): Promise<StoreProductDetails[]> =>
  products.map(({ identifier, title, description, cost }) => ({
    identifier,
    title,
    description,
    price: cost,
    currencySymbol: '$',
    currencyCode: 'USD',
    priceString: `$${cost.toFixed(2)}`,
  }));
