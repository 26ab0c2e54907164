import type { Ask, Reply } from '@/core/slices/ask';
import type { CraftingSlot } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** The user's crafts that run or wait to be opened. */
export async function readSlots(ask: Ask): Promise<Reply<CraftingSlot[]>> {
  const reply = await ask<{ slots: CraftingSlot[] }>({ url: 'crafting/user-slots' });
  return 'data' in reply ? { data: recordsOf(reply.data.slots) } : reply;
}

/** A craft may get the id of one that was opened before: of its place. A moment can be written in several ways. */
export const craftKeyOf = ({ id, start }: CraftingSlot) => `${id} of ${Date.parse(start)}`;
