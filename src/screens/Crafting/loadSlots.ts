import type { Ask, Reply } from '@/core/slices/ask';
import type { CraftingSlot } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** Loads the user's crafts that haven't been opened yet. */
export async function loadSlots(ask: Ask): Promise<Reply<CraftingSlot[]>> {
  const reply = await ask<{ slots: CraftingSlot[] }>({ url: 'crafting/user-slots' });
  return 'data' in reply ? { data: recordsOf(reply.data.slots) } : reply;
}

/**
 * Identifies a craft. Its id isn't enough, because the service may reuse the ids of opened crafts. The start time is
 * parsed, since its format may vary.
 */
export const craftKeyOf = ({ id, start }: CraftingSlot) => `${id} of ${Date.parse(start)}`;
