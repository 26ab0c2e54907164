import type { CraftingPlan, CraftingSlot } from '@/data/records';
import type { AppAction } from '@/network/types';
import { t } from '@/translations/t';
import { craftOnce, leaveToItsTime, openingCostsMore, openSlotOnce } from '../orders';

interface Options {
  plan: CraftingPlan;
  entityIdsByRequirement: Record<number, number[]>;
  /** The crafting coins that the user was asked for; absent where the plan doesn't tell. */
  openingPrice: number | undefined;
  onOpened: (slot: CraftingSlot) => void;
  /** It runs, and whether to pay for opening it has yet to be asked. */
  onStarted: (slot: CraftingSlot) => void;
  onGone: () => void;
}

/** Crafts a plan and opens what it has made at once, unless the user doesn't know yet what that costs. */
export const craftPlanInstant = ({
  plan,
  entityIdsByRequirement,
  openingPrice,
  onOpened,
  onStarted,
  onGone,
}: Options): AppAction =>
  craftOnce({
    plan,
    entityIdsByRequirement,
    onGone,
    onMade: (made) => {
      if (openingPrice === undefined) return leaveToItsTime(plan, () => onStarted(made.slot));
      if (made.price > openingPrice) return openingCostsMore();
      return openSlotOnce({
        ...made,
        failedTitle: t('notification_instantCraftFailed', 'Failed to craft plan instantly'),
        purchase: { amount: plan.silvercoinCost, source: 'requirementsScreen' },
        onOpened: () => onOpened(made.slot),
        onGone,
      });
    },
  });
