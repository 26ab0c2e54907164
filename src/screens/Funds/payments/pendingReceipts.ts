import type { StorePurchase } from '@/platform/purchases';
import { createStoredRecord } from '@/platform/storedRecord';

/**
 * The receipt of a paid purchase. It stays on the phone, even after sign-out, until the service has credited the
 * purchase and the store knows, or until the purchase turns out to have been refunded.
 */
export interface PendingReceipt extends StorePurchase {
  userId: number;
  /** The service has credited the purchase, but the store doesn't know yet. */
  isCredited?: boolean;
  /** The user has been told that crediting has failed, and to contact support. */
  isTold?: boolean;
}

// If the saved receipts are lost, the store still reports the purchases at the next start.
const receipts = createStoredRecord<PendingReceipt[]>('receipts', []);

export const pendingReceipts = {
  async of(userId: number): Promise<PendingReceipt[]> {
    return (await receipts.read()).filter((receipt) => receipt.userId === userId);
  },

  /** Doesn't change a receipt that is already saved, so that its `isCredited` and `isTold` are kept. */
  add: (receipt: PendingReceipt) =>
    receipts.change((kept) => (kept.some(({ id }) => id === receipt.id) ? kept : [...kept, receipt])),

  update: (id: string, changes: Pick<PendingReceipt, 'isCredited' | 'isTold'>) =>
    receipts.change((kept) =>
      kept.map((receipt) => (receipt.id === id ? { ...receipt, ...changes } : receipt)),
    ),

  remove: (id: string) => receipts.change((kept) => kept.filter((receipt) => receipt.id !== id)),
};
