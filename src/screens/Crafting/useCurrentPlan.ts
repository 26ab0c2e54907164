import { useCategoryId } from '@/core/store';
import { useCraftingPlans } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';

/** The plan's price may have changed since the screen was opened. */
export function useCurrentPlan(initialPlan: CraftingPlan): CraftingPlan {
  const { data: plans } = useCraftingPlans(useCategoryId());
  return plans?.find(({ id }) => id === initialPlan.id) ?? initialPlan;
}
