import { type Ask, askAllPages, dataOf } from '@/core/slices/ask';
import type { CostType, Transaction } from '@/data/records';
import { isPurchase } from '@/data/user/isPurchase';
import { done, type Finding, NOT_DONE, UNKNOWN } from './finding';

interface Before {
  price: number;
  /** The number of transactions. */
  total: number;
}

const TRANSACTIONS = { url: 'user/transactions' };

/**
 * Checks whether this price has been paid since the snapshot. The service doesn't promise to list the newest
 * transactions first, so this reads all of them. It can't tell if the same amount has moved without being called a
 * purchase, such as a reward.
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

/** For orders that leave no trace but their payment, in nuvcoins: spread it into `sendOrder`. */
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
