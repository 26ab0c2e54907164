import type { PackTemplate } from '@/data/records';
import { canBeBought } from '@/screens/Packs/shared';

export const isOutOfStock = ({ inventoryCount, purchaseEnd }: PackTemplate, now: number): boolean =>
  inventoryCount < 1 || (purchaseEnd !== undefined && Date.parse(purchaseEnd) < now);

/** Whether users can get the pack now, from the store or in another way, such as from the prize wheel. */
export function isObtainable(pack: PackTemplate, now: number): boolean {
  if (isOutOfStock(pack, now)) return false;
  const { starter, comingSoon, acquireType } = pack;
  // A starter pack only counts if the store sells it: otherwise, only new users get one.
  return canBeBought(pack, now) || (!starter && !comingSoon && acquireType.some((way) => way !== 'store'));
}
