import type { Material } from '@/data/queryHooks';

/**
 * Decides how many copies of each template to use for a requirement: first from the template with the most copies
 * left, and never the last copy.
 * - `available`: ids of the copies that can be used, for templates whose copies have been loaded.
 * - `taken`: number of copies used by earlier requirements, by template id. This function adds its own.
 * - `missing` in the result: number of items for which there are no duplicates.
 */
export function chooseDuplicates(
  { requirement, templates }: Material,
  available: ReadonlyMap<number, readonly number[]> = new Map(),
  taken = new Map<number, number>(),
) {
  const piles = templates
    .map(({ id, userCount }) => {
      const alreadyTaken = taken.get(id) ?? 0;
      const maxTake = Math.min(userCount - 1, available.get(id)?.length ?? userCount) - alreadyTaken;
      return { requirement, templateId: id, left: userCount - alreadyTaken, take: 0, maxTake };
    })
    .sort((one, other) => other.left - one.left || one.templateId - other.templateId);

  let missing = requirement.count;
  while (missing > 0) {
    const open = piles.filter(({ take, maxTake }) => take < maxTake);
    const largest = open.find(({ left }) => left === Math.max(...open.map((pile) => pile.left)));
    if (!largest) break;
    largest.left -= 1;
    largest.take += 1;
    missing -= 1;
  }
  for (const { templateId, take } of piles) taken.set(templateId, (taken.get(templateId) ?? 0) + take);
  return { takes: piles.filter(({ take }) => take > 0), missing };
}
