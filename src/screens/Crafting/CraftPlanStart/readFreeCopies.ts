import { type Ask, dataOf } from '@/core/slices/ask';
import type { Card, CraftingRequirement, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** The ids of the copies of a template that the user can give, the worst mint first; nothing when they don't come. */
export async function readFreeCopies(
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
