import type { Material } from '@/data/queryHooks';

/**
 * How many copies to give of each template: always from the largest pile, and never a last copy. `missing` tells
 * what the duplicates don't cover.
 */
export function chooseDuplicates({ requirement, templates }: Material) {
  const piles = templates
    .map(({ id, userCount }) => ({ templateId: id, left: userCount, take: 0 }))
    .sort((one, other) => other.left - one.left || one.templateId - other.templateId);

  let missing = requirement.count;
  while (missing > 0) {
    const most = Math.max(...piles.map(({ left }) => left));
    const largest = piles.find(({ left }) => left === most);
    if (!largest || most < 2) break;
    largest.left -= 1;
    largest.take += 1;
    missing -= 1;
  }
  return { takes: piles.filter(({ take }) => take > 0), missing };
}
