import { dismissModal, onceOverlaysClose } from '@/navigation/navigator';
import type { AppAction } from '@/network/types';
import { confirmBoostSlot } from '@/routes/crafting';
import { t } from '@/translations/t';
import { craft, craftToast } from '../craft';
import { openSlot } from '../openSlot';
import { getCurrentSlotSkipCost } from '../skipCost';

interface Options extends Pick<Parameters<typeof craft>[0], 'plan' | 'entityIdsByRequirement'> {
  /** What the user has agreed to pay for opening the craft at once. */
  boosts: number;
  /** Closes the question, and tells whether it was still open. */
  close: () => boolean;
  /** The component id of the plan's screen. */
  planScreenId: string;
}

/**
 * Crafts a plan, and opens the craft at once if that is free, or if the user has agreed to the price and can pay it.
 * If the price is new to the user, asks first. Without enough boosts, goes back to where the crafts wait.
 */
export const craftPlanInstant = ({
  plan,
  boosts,
  entityIdsByRequirement,
  close,
  planScreenId,
}: Options): AppAction =>
  craft({
    plan,
    entityIdsByRequirement,
    onGone: close,
    onCrafted: (readMade, found) => async (dispatch, getState) => {
      const slot = await readMade();
      const price = slot ? getCurrentSlotSkipCost(slot) : 0;
      const canPay = price <= (getState().auth.funds?.craftingcoins ?? price);
      const letWait = () => {
        dispatch(craftToast(plan, found));
        if (!close()) return;
        if (slot && canPay) onceOverlaysClose(() => confirmBoostSlot(slot));
        else void dismissModal(planScreenId);
      };
      // Much may have changed since the user agreed to pay for a craft whose response was lost.
      const agreed = found ? 0 : boosts;
      if (!slot || price > agreed || !canPay) {
        letWait();
        return;
      }
      dispatch(
        openSlot({
          slot,
          price,
          failedTitle: t('notification_instantCraftFailed', 'Failed to craft plan instantly'),
          purchase: { amount: plan.silvercoinCost, source: 'requirementsScreen' },
          close,
          // CRAFT NOW has asked for the prize, so whoever stays sees it after CLOSE too.
          awaitedAt: planScreenId,
          onFailed: letWait,
        }),
      );
    },
  });
