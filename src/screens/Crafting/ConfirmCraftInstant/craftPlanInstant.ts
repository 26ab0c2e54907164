import type { CraftingPlan, CraftingSlot } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { craftOnce, openSlotOnce } from '../orders';

interface Options {
  plan: CraftingPlan;
  entityIdsByRequirement: Record<number, number[]>;
  onOpened: (slot: CraftingSlot) => void;
  onGone: () => void;
}

/** Crafts a plan and opens what it has made at once. */
export const craftPlanInstant = ({ plan, entityIdsByRequirement, onOpened, onGone }: Options): AppAction =>
  craftOnce({
    plan,
    entityIdsByRequirement,
    onGone,
    onMade: (made) =>
      openSlotOnce({
        ...made,
        failedTitle: t('notification_instantCraftFailed', 'Failed to craft plan instantly'),
        purchase: { amount: plan.silvercoinCost, source: 'requirementsScreen' },
        onOpened: () => onOpened(made.slot),
        onGone,
      }),
  });
