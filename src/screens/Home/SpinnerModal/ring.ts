import { imageSourceFromList } from '@/components/ui/images';
import type { SpinnerItem } from '@/data/records';

/** What stands for a prize on the wheel. */
export const tileOf = (item: SpinnerItem | undefined) =>
  imageSourceFromList(item?.images, { name: 'web_background' }, true);

export const PLACES = 20;
/** The place that a turn brings to the top. */
export const PRIZE_PLACE = 10;

function shuffled<Item>(items: readonly Item[], random: () => number): Item[] {
  const rest = [...items];
  return items.flatMap(() => rest.splice(Math.floor(random() * rest.length), 1));
}

/** A ring of the wheel's items in random order, repeated until it is full, with the prize in its place. */
export function createRing(
  items: readonly SpinnerItem[],
  prizeId: number,
  random: () => number = Math.random,
): (SpinnerItem | undefined)[] {
  if (items.length === 0) return [];
  const ring: (SpinnerItem | undefined)[] = shuffled(items, random).slice(0, PLACES);
  while (ring.length < PLACES) ring.push(items[Math.floor(random() * items.length)]);
  ring[PRIZE_PLACE] = items.find(({ id }) => id === prizeId);
  return ring;
}
