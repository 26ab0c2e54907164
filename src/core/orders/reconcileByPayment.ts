import { type Ask, askAllPages, dataOf } from '@/core/slices/ask';
import type { CostType, Transaction } from '@/data/records';
import { isPurchase } from '@/data/user/isPurchase';
import { done, type Finding, NOT_DONE, UNKNOWN } from './finding';

interface Before {
  price: number;
  /** Number of the user's transactions before the order. Only later ones can be its payment. */
  total: number;
}

const TRANSACTIONS = { url: 'user/transactions' };

/**
 * Checks whether this price has been paid since the snapshot. Reads all transactions, because the service doesn't
 * promise to list the newest ones first.
 */
export async function reconcilePayment(
  ask: Ask,
  before: Before,
  coin: CostType,
): Promise<Finding<undefined>> {
  const all = await askAllPages(
    ask,
    TRANSACTIONS,
    ({ transactions }: { transactions: Transaction[] }) => transactions,
  );
  if (!all) return UNKNOWN;
  const ofPrice = all
    .sort((one, other) => Date.parse(other.created) - Date.parse(one.created))
    .slice(0, Math.max(0, all.length - before.total))
    .filter(({ costType, amount }) => costType === coin && Math.abs(Math.abs(amount) - before.price) < 0.005);
  if (ofPrice.length === 0) return NOT_DONE;
  return ofPrice.some(isPurchase) ? done() : UNKNOWN;
}

/**
 * Lets `sendOrder` recognize an order by its payment in nuvcoins. For orders that leave no other trace: spread the
 * result into the order.
 */
export const reconcileByPayment = (price: number) => ({
  payment: { costType: 'deruduvi' as const, price },
  reconcilesByPayment: true,
  snapshot: async (ask: Ask): Promise<Before | undefined> => {
    const page = dataOf(await ask<{ total: number }>({ ...TRANSACTIONS, query: { page: 1 } }));
    return page && { price, total: page.total };
  },
  reconcile: (ask: Ask, before: Before): Promise<Finding<undefined>> =>
    reconcilePayment(ask, before, 'deruduvi'),
});
