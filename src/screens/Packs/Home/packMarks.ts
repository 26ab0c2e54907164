import type { PackTemplate } from '@/data/records';
import { savingOf } from '../price';

const FEW = 100;

/** What the store says about a pack at a moment. */
export function packMarks(pack: PackTemplate, now = Date.now()) {
  const { comingSoon, purchaseStart, inventoryCount, acquireType, sale, cost, saleCost } = pack;
  const isSoon = comingSoon && purchaseStart !== undefined && Date.parse(purchaseStart) > now;
  return {
    isSoon,
    isSoldOut: !isSoon && inventoryCount < 1,
    isFewLeft: !isSoon && inventoryCount >= 1 && inventoryCount < FEW,
    isInStock: !isSoon && inventoryCount >= FEW,
    isSpinner: acquireType?.[0] === 'spinner',
    /** Per cent; nothing when the pack isn't cheaper than usual. */
    saving: sale && Number(cost) !== Number(saleCost) ? savingOf(pack) : undefined,
  };
}
