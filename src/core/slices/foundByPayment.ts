import type { Transaction } from '@/data/records';
import { type Ask, askForAll, dataOf } from './ask';

interface Before {
  /** In nuvcoins. */
  price: number;
  /** How many transactions there were. */
  total: number;
}

const TRANSACTIONS = { url: 'user/transactions' };

/**
 * For orders that leave no other trace than what was paid for them, in nuvcoins: spread it into `sendOrder`. Nobody
 * promises that the newest transactions come first, so all are read.
 */
export const foundByPayment = (price: number) => ({
  note: async (ask: Ask): Promise<Before | undefined> => {
    const answer = dataOf(await ask<{ total: number }>({ ...TRANSACTIONS, query: { page: 1 } }));
    return answer && { price, total: answer.total };
  },
  findOut: async (ask: Ask, before: Before): Promise<boolean | undefined> => {
    const all = await askForAll(
      ask,
      TRANSACTIONS,
      ({ transactions }: { transactions: Transaction[] }) => transactions,
    );
    return all
      ?.sort((one, other) => Date.parse(other.created) - Date.parse(one.created))
      .slice(0, Math.max(0, all.length - before.total))
      .some(({ costType, amount }) => costType === 'deruduvi' && Math.abs(amount) === before.price);
  },
});
