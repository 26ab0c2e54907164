import type { Material } from '@/data/queryHooks';

/**
 * - 'incomplete': the user has too few items.
 * - 'singles': the user has enough items, but only if the last copy of something is used up.
 * - 'complete': the user has enough duplicates.
 */
export type Check = 'incomplete' | 'singles' | 'complete';

export function checkMaterials(materials: readonly Material[]): Check {
  if (materials.some(({ requirement, owned }) => owned < requirement.count)) return 'incomplete';
  const isShortOfDuplicates = ({ requirement, templates, owned }: Material) =>
    owned - templates.length < requirement.count;
  return materials.some(isShortOfDuplicates) ? 'singles' : 'complete';
}
