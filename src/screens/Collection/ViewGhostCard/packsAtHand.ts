import type { PackTemplate } from '@/data/records';
import { canBeBought } from '@/screens/Packs/shared';

export const isOutOfStock = ({ inventoryCount, purchaseEnd }: PackTemplate, now: number): boolean =>
  inventoryCount < 1 || (purchaseEnd !== undefined && Date.parse(purchaseEnd) < now);

/** Whether the store sells it now, or the prize wheel, matches, quests or crafting still give it. */
export function canBeHad(pack: PackTemplate, now: number): boolean {
  if (isOutOfStock(pack, now)) return false;
  const { starter, comingSoon, acquireType } = pack;
  // Only new collectors get a starter pack.
  return canBeBought(pack, now) || (!starter && !comingSoon && acquireType.some((way) => way !== 'store'));
}
