/*
 * Builds the ring of tiles for the wheel: shuffled items, cut or topped up to 20, with the prize
 * put where the wheel stops.
 */
import { imageSourceFromList } from '@/components/ui/images';
import type { SpinnerItem } from '@/data/records';

export const tileOf = (item: SpinnerItem | undefined) =>
  imageSourceFromList(item?.images, { name: 'web_background' }, true);

export const TILE_COUNT = 20;
/** Index of the tile that is at the top after a spin. */
export const PRIZE_INDEX = 10;

function shuffled<Item>(items: readonly Item[], random: () => number): Item[] {
  const rest = [...items];
  // Each step moves one random item out of `rest`, so no item is lost or repeated.
  return items.flatMap(() => rest.splice(Math.floor(random() * rest.length), 1));
}

export function createRing(
  items: readonly SpinnerItem[],
  prizeId: number,
  random: () => number = Math.random,
): (SpinnerItem | undefined)[] {
  if (items.length === 0) return [];
  const ring: (SpinnerItem | undefined)[] = shuffled(items, random).slice(0, TILE_COUNT);
  // With 7 items, 13 random repeats are added.
  while (ring.length < TILE_COUNT) ring.push(items[Math.floor(random() * items.length)]);
  // Has to come last, or filling could replace the prize.
  ring[PRIZE_INDEX] = items.find(({ id }) => id === prizeId);
  return ring;
}
