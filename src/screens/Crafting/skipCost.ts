import type { CraftingSlot } from '@/data/records';
import { SECOND } from '@/platform/time';

/** The crafting coins that open a slot before its end. The service divides first too: 7 of 100 seconds for 100 coins cost 8. */
export function getCurrentSlotSkipCost({ end, plan }: CraftingSlot, now = Date.now()): number {
  const secondsLeft = Math.max(0, Math.trunc((Date.parse(end) - now) / SECOND));
  return Math.max(0, Math.ceil((secondsLeft / plan.duration) * plan.craftingcoinInstantCost));
}
