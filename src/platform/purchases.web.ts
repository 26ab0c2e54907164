import { showAlert } from './alert';
import type { PurchaseOutcome, StoreProductDetails, StorePurchase, WantedProduct } from './purchases';
import { deviceStorage } from './storage';
import { SECOND } from './time';

export type { PurchaseOutcome, StoreProductDetails, StorePurchase, WantedProduct };

/*
 * A browser has no such store. This one sells everything, in dollars, at the catalogue's price, and at its till
 * whoever buys chooses what becomes of the purchase.
 */

interface Sale extends StorePurchase {
  /** Until this moment it waits for approval. */
  approvedAt: number;
}

const SALES = 'stand-in-store';
const SLOW = 5 * SECOND;
const APPROVAL = 8 * SECOND;

let products: readonly WantedProduct[] = [];
let tellApp: (purchase: StorePurchase) => void = () => undefined;

const readSales = async (): Promise<Sale[]> => JSON.parse((await deviceStorage.getItem(SALES)) ?? '[]');
const writeSales = (sales: Sale[]) => deviceStorage.setItem(SALES, JSON.stringify(sales));

/** Tells of a sale as soon as it has been approved. */
function report({ approvedAt, ...purchase }: Sale): void {
  const wait = approvedAt - Date.now();
  if (wait > 0) setTimeout(() => tellApp(purchase), wait);
  else tellApp(purchase);
}

type Choice = 'Pay' | 'Pay slowly' | 'Approve later' | 'Fail' | 'Cancel';
/** The first one has the focus at once: whoever strikes a key twice must not pay. */
const CHOICES: Choice[] = ['Cancel', 'Pay', 'Pay slowly', 'Approve later', 'Fail'];

const askAtTill = (identifier: string) =>
  new Promise<Choice>((choose) => {
    const product = products.find((one) => one.identifier === identifier);
    showAlert({
      title: 'Stand-in store',
      message: product ? `${product.title} for $${product.cost.toFixed(2)}` : identifier,
      buttons: CHOICES.map((text) => ({ text, onPress: () => choose(text) })),
    });
  });

export async function loadProductDetails(wanted: readonly WantedProduct[]): Promise<StoreProductDetails[]> {
  products = wanted;
  return wanted.map(({ identifier, title, description, cost }) => ({
    identifier,
    title,
    description,
    price: cost,
    currencySymbol: '$',
    currencyCode: 'USD',
    priceString: `$${cost.toFixed(2)}`,
  }));
}

export async function watchPurchases(tell: (purchase: StorePurchase) => void): Promise<void> {
  tellApp = tell;
  for (const sale of await readSales()) report(sale);
}

export async function buyProduct(identifier: string, userId: number): Promise<PurchaseOutcome> {
  const earlier = (await readSales()).find((sale) => sale.identifier === identifier);
  if (earlier) {
    report(earlier);
    return 'owned';
  }
  const choice = await askAtTill(identifier);
  if (choice === 'Pay slowly') await new Promise((resolve) => setTimeout(resolve, SLOW));
  if (choice === 'Fail' || choice === 'Cancel') return 'cancelled';

  const id = `browser-${Date.now()}`;
  const approvedAt = choice === 'Approve later' ? Date.now() + APPROVAL : 0;
  const sale: Sale = { id, order: id, identifier, proof: `${identifier}:${id}`, buyer: userId, approvedAt };
  // Earlier ones may have been finished while the till was open.
  await writeSales([...(await readSales()), sale]);
  report(sale);
  return approvedAt ? 'pending' : 'paid';
}

export const isUnfinished = async ({ id }: StorePurchase): Promise<boolean> =>
  (await readSales()).some((sale) => sale.id === id);

export const proofOf = async ({ proof }: StorePurchase): Promise<string> => proof;

export async function finishPurchase({ id }: StorePurchase): Promise<void> {
  await writeSales((await readSales()).filter((sale) => sale.id !== id));
}
