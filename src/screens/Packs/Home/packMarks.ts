import type { PackTemplate } from '@/data/records';
import { savingOf } from '../price';

const LOW_STOCK = 100;

/** Returns which labels a pack has in the store, such as SOLD OUT. */
export function packMarks(pack: PackTemplate, now = Date.now()) {
  const { comingSoon, purchaseStart, inventoryCount, acquireType, sale, cost, saleCost } = pack;
  const isSoon = comingSoon && purchaseStart !== undefined && Date.parse(purchaseStart) > now;
  return {
    isSoon,
    isSoldOut: !isSoon && inventoryCount < 1,
    isFewLeft: !isSoon && inventoryCount >= 1 && inventoryCount < LOW_STOCK,
    isInStock: !isSoon && inventoryCount >= LOW_STOCK,
    isSpinner: acquireType?.[0] === 'spinner',
    /** Discount in percent. Undefined if the pack costs the same as usual. */
    saving: sale && Number(cost) !== Number(saleCost) ? savingOf(pack) : undefined,
  };
}
