import { useAppSelector } from '@/core/store';
import type { CraftingPlan, CraftingRequirement } from '@/data/records';

export function useSelection({ requirements }: CraftingPlan, { id, count, entityType }: CraftingRequirement) {
  const selected = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart.selected);
  const others = requirements.filter((one) => one.id !== id && one.entityType === entityType);
  const selectedCount = Object.values(selected[id] ?? {}).flat().length;
  return {
    selectedOf: (templateId: number): readonly number[] => selected[id]?.[templateId] ?? [],
    /** Ids of items chosen for other requirements, which can't be used for this requirement too. */
    takenOf: (templateId: number) => others.flatMap((one) => selected[one.id]?.[templateId] ?? []),
    selectedCount,
    isFull: selectedCount >= count,
  };
}
