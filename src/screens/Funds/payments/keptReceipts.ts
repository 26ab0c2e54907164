import type { StorePurchase } from '@/platform/purchases';
import { createStoredRecord } from '@/platform/storedRecord';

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

// Should they be lost, the store still has each of them.
const receipts = createStoredRecord<KeptReceipt[]>('receipts', []);

export const keptReceipts = {
  async of(userId: number): Promise<KeptReceipt[]> {
    return (await receipts.read()).filter((receipt) => receipt.userId === userId);
  },

  /** What is known of a receipt that is kept already stays. */
  add: (receipt: KeptReceipt) =>
    receipts.change((kept) => (kept.some(({ id }) => id === receipt.id) ? kept : [...kept, receipt])),

  note: (id: string, news: Pick<KeptReceipt, 'isCredited' | 'isTold'>) =>
    receipts.change((kept) => kept.map((receipt) => (receipt.id === id ? { ...receipt, ...news } : receipt))),

  remove: (id: string) => receipts.change((kept) => kept.filter((receipt) => receipt.id !== id)),
};
