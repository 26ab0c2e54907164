import { type Ask, dataOf } from '@/core/slices/ask';
import type { Card, CraftingRequirement, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/**
 * Loads the ids of the copies that can be used for a craft, from the worst mint number (serial number) to the best.
 * Returns undefined if that fails.
 */
export async function loadAvailableCopies(
  ask: Ask,
  { entityType }: CraftingRequirement,
  templateId: number,
): Promise<number[] | undefined> {
  const path = entityType === 'sticker' ? 'user-stickers' : 'user-cards';
  const reply = await ask<{ cards?: Card[]; stickers?: Sticker[] }>({
    url: `crafting/${path}/${templateId}`,
  });
  const copies = dataOf(reply);
  return copies && recordsOf<Card | Sticker>(copies.stickers ?? copies.cards).map(({ id }) => id);
}
