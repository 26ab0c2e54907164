import { useAppSelector } from '@/core/store';
import type { CraftingRequirement } from '@/data/records';

/** What is chosen for one requirement. */
export function useSelection({ id, count }: CraftingRequirement) {
  const byTemplate = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart.selected[id]);
  const selectedCount = Object.values(byTemplate ?? {}).flat().length;
  return {
    /** Ids of the chosen items. */
    selectedOf: (templateId: number): readonly number[] => byTemplate?.[templateId] ?? [],
    selectedCount,
    isFull: selectedCount >= count,
  };
}
