import type { CraftingSlot } from '@/data/records';
import { SECOND } from '@/platform/time';

/**
 * The crafting coins that open a slot before its end: by a phone whose clock is slow as well no more than the full
 * price. The service divides first too: 7 of 100 seconds for 100 coins cost 8.
 */
export function getCurrentSlotSkipCost({ end, plan }: CraftingSlot, now = Date.now()): number {
  const secondsLeft = Math.max(0, Math.trunc((Date.parse(end) - now) / SECOND));
  const partLeft = Math.min(1, secondsLeft / plan.duration);
  return Math.max(0, Math.ceil(partLeft * plan.craftingcoinInstantCost));
}
