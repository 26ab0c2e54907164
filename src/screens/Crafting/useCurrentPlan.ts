import { useCategoryId } from '@/core/store';
import { useCraftingPlans } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';

/** A plan as it stands now: its price may have changed since the screen was opened with it. */
export function useCurrentPlan(opened: CraftingPlan): CraftingPlan {
  const { data: plans } = useCraftingPlans(useCategoryId());
  return plans?.find(({ id }) => id === opened.id) ?? opened;
}
