import { useAppSelector } from '@/core/store';
import type { CraftingPlan, CraftingRequirement } from '@/data/records';

/** What is chosen for one of a plan's requirements. */
export function useSelection({ requirements }: CraftingPlan, { id, count, entityType }: CraftingRequirement) {
  const selected = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart.selected);
  const others = requirements.filter((one) => one.id !== id && one.entityType === entityType);
  const selectedCount = Object.values(selected[id] ?? {}).flat().length;
  return {
    /** Ids of the chosen items. */
    selectedOf: (templateId: number): readonly number[] => selected[id]?.[templateId] ?? [],
    /** Ids of those that are chosen for another requirement: they aren't there for this one. */
    takenOf: (templateId: number) => others.flatMap((one) => selected[one.id]?.[templateId] ?? []),
    selectedCount,
    isFull: selectedCount >= count,
  };
}
