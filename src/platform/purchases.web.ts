/*
 * Keeps a list of sales in `deviceStorage` and takes each one through buying, reporting and
 * finishing. `buyProduct` asks the user how the purchase should end, saves a sale and passes it to
 * the callback that `watchPurchases` has set. A sale stays in the list until `finishPurchase`
 * removes it, so a later `watchPurchases` call, such as after a page reload, reports it again. The
 * dialog shows a title and price only if `loadProductDetails` ran first; otherwise it shows the
 * bare identifier.
 */
import { showAlert } from './alert';
import type { PurchaseOutcome, StoreProductDetails, StorePurchase, WantedProduct } from './purchases';
import { deviceStorage } from './storage';
import { SECOND } from './time';

export type { PurchaseOutcome, StoreProductDetails, StorePurchase, WantedProduct };

/*
 * Simulates the phone's store in browsers. A dialog lets the user choose how the purchase ends.
 */

interface Sale extends StorePurchase {
  /** Time when the pending purchase is approved; 0 if the purchase isn't pending. */
  approvedAt: number;
}

const SALES = 'stand-in-store';
const PAYMENT_DELAY = 5 * SECOND;
const APPROVAL_DELAY = 8 * SECOND;

let products: readonly WantedProduct[] = [];
let notifyApp: (purchase: StorePurchase) => void = () => undefined;

const readSales = async (): Promise<Sale[]> => JSON.parse((await deviceStorage.getItem(SALES)) ?? '[]');
const writeSales = (sales: Sale[]) => deviceStorage.setItem(SALES, JSON.stringify(sales));

/**
 * Strips `approvedAt`, which the app's callback isn't meant to see. A sale that isn't pending has
 * 0 there, so the wait is negative and the report comes at once. `notifyApp` is looked up when the
 * timer fires, so a callback set in the meantime gets the purchase.
 */
function report({ approvedAt, ...purchase }: Sale): void {
  const wait = approvedAt - Date.now();
  if (wait > 0) setTimeout(() => notifyApp(purchase), wait);
  else notifyApp(purchase);
}

type Choice = 'Pay' | 'Pay slowly' | 'Approve later' | 'Fail' | 'Cancel';
/** The first button gets the focus, so it must be "Cancel": pressing Enter twice must not buy anything. */
const CHOICES: Choice[] = ['Cancel', 'Pay', 'Pay slowly', 'Approve later', 'Fail'];

const askForOutcome = (identifier: string) =>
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

export async function watchPurchases(onPurchase: (purchase: StorePurchase) => void): Promise<void> {
  notifyApp = onPurchase;
  for (const sale of await readSales()) report(sale);
}

export async function buyProduct(identifier: string, userId: number): Promise<PurchaseOutcome> {
  // An unfinished sale of the same product is reported again instead of being sold twice, and no
  // dialog opens.
  const earlier = (await readSales()).find((sale) => sale.identifier === identifier);
  if (earlier) {
    report(earlier);
    return 'owned';
  }
  const choice = await askForOutcome(identifier);
  // After the delay, this choice continues exactly like "Pay".
  if (choice === 'Pay slowly') await new Promise((resolve) => setTimeout(resolve, PAYMENT_DELAY));
  if (choice === 'Fail' || choice === 'Cancel') return 'cancelled';

  const id = `browser-${Date.now()}`;
  // Chosen at 100,000 ms, approval comes at 108,000. If the page reloads 3 seconds later, `report`
  // waits only the remaining 5 seconds.
  const approvedAt = choice === 'Approve later' ? Date.now() + APPROVAL_DELAY : 0;
  const sale: Sale = { id, order: id, identifier, proof: `${identifier}:${id}`, buyer: userId, approvedAt };
  // Read the sales again: some may have been finished while the dialog was open.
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
