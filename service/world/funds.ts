/*
 * Keeps each user's balances and transaction history in memory. A change is first worked out for
 * all coins on a copy, and only then stored, recorded and announced to the user, so a refused
 * payment leaves no trace.
 */
import type { BalanceChange, Funds, Transaction } from '@service/records';
import { refuse } from '../core/Refusal';
import type { Live } from './live';

const COIN_NAMES: Record<keyof Funds, string> = {
  usd: 'funds',
  deruduvi: 'nuvcoins',
  silvercoins: 'silver coins',
  craftingcoins: 'crafting coins',
};

const COINS = ['usd', 'deruduvi', 'silvercoins', 'craftingcoins'] as const;

/**
 * Removes the tiny errors of floating-point sums: 0.1 + 0.2 becomes 0.3 again.
 */
const cents = (amount: number) => Math.round(amount * 100) / 100;

export type FundsBook = ReturnType<typeof createFunds>;

export function createFunds(live: Live, date: () => string) {
  const balances = new Map<number, Funds>();
  const transactions = new Map<number, Transaction[]>();
  let count = 0;

  // A user without an entry has zero of everything. Reading does not create the entry; the first
  // `change` does.
  const of = (userId: number): Funds =>
    balances.get(userId) ?? { usd: 0, deruduvi: 0, silvercoins: 0, craftingcoins: 0 };

  // The message carries `deruduvi` under the name `balance` and leaves out `usd`.
  const coinsOf = (userId: number): BalanceChange => {
    const { deruduvi, silvercoins, craftingcoins } = of(userId);
    return { balance: deruduvi, silvercoins, craftingcoins };
  };

  return {
    of,

    /**
     * Adds the amounts to the user's balances. For a payment, use negative amounts: if a balance is too low, the call
     * is refused and nothing changes. The app recognizes a purchase by the word "Bought" in the description.
     */
    change(userId: number, amounts: Partial<Funds>, description: string, title?: string) {
      // Must be a copy: a later coin may still be refused after earlier ones were calculated.
      const next = { ...of(userId) };
      for (const coin of COINS) {
        next[coin] = cents(next[coin] + (amounts[coin] ?? 0));
        // Written as a negation so that NaN is refused too; `next[coin] < 0` would let it through.
        if (!(next[coin] >= 0)) refuse(`You don’t have enough ${COIN_NAMES[coin]}.`);
      }
      balances.set(userId, next);
      const own = transactions.get(userId) ?? [];
      transactions.set(userId, own);
      for (const coin of COINS) {
        // Each coin that changes gets its own transaction, so paying with two coins adds two
        // entries. The amount is stored without its sign.
        const amount = amounts[coin] ?? 0;
        if (amount === 0) continue;
        count += 1;
        const details = title === undefined ? undefined : { title };
        own.unshift({
          id: count,
          created: date(),
          description,
          details,
          amount: cents(Math.abs(amount)),
          costType: coin,
        });
      }
      // A change in `usd` alone sends nothing, since the message has no field for it.
      if (COINS.some((coin) => coin !== 'usd' && amounts[coin])) {
        live.send(userId, 'balance-change', [coinsOf(userId)]);
      }
    },

    /** Newest first. */
    transactions: (userId: number): readonly Transaction[] => transactions.get(userId) ?? [],
  };
}
