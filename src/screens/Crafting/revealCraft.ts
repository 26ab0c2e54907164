import type { CraftingSlot } from '@/data/records';
import { dismissOverlay, whenUncovered } from '@/navigation/navigator';
import { viewCraftedItems } from '@/routes/packs';

/** Closes the dialog that has opened a slot and shows what came out, once nothing else asks something. */
export function revealCraft(dialogId: string, slot: CraftingSlot): void {
  dismissOverlay(dialogId);
  whenUncovered(() => viewCraftedItems(slot));
}
