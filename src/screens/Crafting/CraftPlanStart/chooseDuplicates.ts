import type { Material } from '@/data/queryHooks';

/**
 * How many copies to give of each template: always from the largest pile, and never a last copy. `free` holds those
 * that can be given, of the templates that have been looked at. `missing` tells what the duplicates don't cover. What is
 * taken is added to `taken`: it isn't there for the next requirement.
 */
export function chooseDuplicates(
  { requirement, templates }: Material,
  free: ReadonlyMap<number, readonly number[]> = new Map(),
  taken = new Map<number, number>(),
) {
  const piles = templates
    .map(({ id, userCount }) => {
      const gone = taken.get(id) ?? 0;
      const most = Math.min(userCount - 1, free.get(id)?.length ?? userCount) - gone;
      return { requirement, templateId: id, left: userCount - gone, take: 0, most };
    })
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
  for (const { templateId, take } of piles) taken.set(templateId, (taken.get(templateId) ?? 0) + take);
  return { takes: piles.filter(({ take }) => take > 0), missing };
}
