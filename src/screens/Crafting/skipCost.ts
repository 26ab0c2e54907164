import type { CraftingSlot } from '@/data/records';
import { SECOND } from '@/platform/time';

/**
 * Returns the price of opening a craft before its end, in crafting coins. It never exceeds the full price, even if the
 * phone's clock is slow. Divides before multiplying, like the service: otherwise, rounding could lead to another price.
 */
export function getCurrentSlotSkipCost({ end, plan }: CraftingSlot, now = Date.now()): number {
  if (plan.duration === 0) return 0;
  const secondsLeft = Math.max(0, Math.trunc((Date.parse(end) - now) / SECOND));
  const partLeft = Math.min(1, secondsLeft / plan.duration);
  return Math.max(0, Math.ceil(partLeft * plan.craftingcoinInstantCost));
}
