import type { CostType, Transaction } from '@/data/records';
import { isPurchase } from '@/data/user/isPurchase';
import { type Ask, askForAll, dataOf } from './ask';

interface Before {
  price: number;
  /** How many transactions there were. */
  total: number;
}

const TRANSACTIONS = { url: 'user/transactions' };

/**
 * Whether this price has been paid since. Nobody promises that the newest transactions come first, so all are read.
 * When as much has moved without being called a purchase, such as a reward, nobody can tell.
 */
export async function hasPaid(ask: Ask, before: Before, coin: CostType): Promise<boolean | undefined> {
  const all = await askForAll(
    ask,
    TRANSACTIONS,
    ({ transactions }: { transactions: Transaction[] }) => transactions,
  );
  const ofPrice = all
    ?.sort((one, other) => Date.parse(other.created) - Date.parse(one.created))
    .slice(0, Math.max(0, all.length - before.total))
    .filter(({ costType, amount }) => costType === coin && Math.abs(Math.abs(amount) - before.price) < 0.005);
  if (ofPrice?.length === 0) return false;
  return ofPrice?.some(isPurchase) || undefined;
}

/** For orders that leave no other trace than what was paid for them, in nuvcoins: spread it into `sendOrder`. */
export const foundByPayment = (price: number) => ({
  payment: { costType: 'deruduvi' as const, price },
  isFoundByPayment: true,
  note: async (ask: Ask): Promise<Before | undefined> => {
    const answer = dataOf(await ask<{ total: number }>({ ...TRANSACTIONS, query: { page: 1 } }));
    return answer && { price, total: answer.total };
  },
  findOut: (ask: Ask, before: Before) => hasPaid(ask, before, 'deruduvi'),
});
