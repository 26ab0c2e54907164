import type { Material } from '@/data/queryHooks';

/**
 * How many copies to give of each template: always from the largest pile, and never a last copy. `free` holds those
 * that can be given, of the templates that have been looked at. `missing` tells what the duplicates don't cover.
 */
export function chooseDuplicates(
  { requirement, templates }: Material,
  free: ReadonlyMap<number, readonly number[]> = new Map(),
) {
  const piles = templates
    .map(({ id, userCount }) => ({
      templateId: id,
      left: userCount,
      take: 0,
      most: Math.min(userCount - 1, free.get(id)?.length ?? userCount),
    }))
    .sort((one, other) => other.left - one.left || one.templateId - other.templateId);

  let missing = requirement.count;
  while (missing > 0) {
    const open = piles.filter(({ take, most }) => take < most);
    const largest = open.find(({ left }) => left === Math.max(...open.map((pile) => pile.left)));
    if (!largest) break;
    largest.left -= 1;
    largest.take += 1;
    missing -= 1;
  }
  return { takes: piles.filter(({ take }) => take > 0), missing };
}
