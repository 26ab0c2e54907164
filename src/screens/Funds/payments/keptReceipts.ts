import type { StorePurchase } from '@/platform/purchases';
import { lastingStorage } from '@/platform/storage';

/**
 * Money that somebody has paid and hasn't got anything for yet. It stays on the phone, also when its buyer signs
 * out, until the service has credited it and the store knows.
 */
export interface KeptReceipt extends StorePurchase {
  userId: number;
  /** Only the store has still to hear of it. */
  isCredited?: boolean;
  /** The buyer knows that support can help. */
  isTold?: boolean;
}

const KEY = 'receipts';

async function read(): Promise<KeptReceipt[]> {
  try {
    return JSON.parse((await lastingStorage.getItem(KEY)) ?? '[]');
  } catch {
    // The store still has each of them.
    return [];
  }
}

let last: Promise<unknown> = Promise.resolve();

/** One change after another: two at once would lose a receipt. */
function change(how: (kept: KeptReceipt[]) => KeptReceipt[]): Promise<void> {
  const done = last.then(async () => lastingStorage.setItem(KEY, JSON.stringify(how(await read()))));
  last = done;
  return done;
}

export const keptReceipts = {
  async of(userId: number): Promise<KeptReceipt[]> {
    await last;
    return (await read()).filter((receipt) => receipt.userId === userId);
  },

  /** What is known of a receipt that is kept already stays. */
  add: (receipt: KeptReceipt) =>
    change((kept) => (kept.some(({ id }) => id === receipt.id) ? kept : [...kept, receipt])),

  note: (id: string, news: Pick<KeptReceipt, 'isCredited' | 'isTold'>) =>
    change((kept) => kept.map((receipt) => (receipt.id === id ? { ...receipt, ...news } : receipt))),

  remove: (id: string) => change((kept) => kept.filter((receipt) => receipt.id !== id)),
};
