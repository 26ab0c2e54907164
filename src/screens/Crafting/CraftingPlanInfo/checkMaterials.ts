import type { Material } from '@/data/queryHooks';

/**
 * `incomplete`: the user owns too little, whatever they give. `singles`: it suffices only with the last copy of
 * some template.
 */
export type Check = 'incomplete' | 'singles' | 'complete';

export function checkMaterials(materials: readonly Material[]): Check {
  if (materials.some(({ requirement, owned }) => owned < requirement.count)) return 'incomplete';
  const isShortOfDuplicates = ({ requirement, templates, owned }: Material) =>
    owned - templates.length < requirement.count;
  return materials.some(isShortOfDuplicates) ? 'singles' : 'complete';
}
