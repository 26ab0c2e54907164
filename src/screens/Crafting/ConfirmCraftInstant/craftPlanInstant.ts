import { dismissModal, onceOverlaysClose } from '@/navigation/navigator';
import type { AppAction } from '@/network/types';
import { confirmBoostSlot } from '@/routes/crafting';
import { t } from '@/translations/t';
import { craft, craftToast } from '../craft';
import { openSlot } from '../openSlot';
import { getCurrentSlotSkipCost } from '../skipCost';

interface Options extends Pick<Parameters<typeof craft>[0], 'plan' | 'entityIdsByRequirement'> {
  /** The price that the user has agreed to pay for opening the craft right away, in crafting coins. */
  boosts: number;
  /** Closes the dialog, and returns whether it was still open. */
  close: () => boolean;
  planScreenId: string;
}

/**
 * Starts a craft, and opens it right away for at most `boosts` crafting coins. If that isn't possible, the user can
 * open the craft later.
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
    onItemsGone: close,
    onCrafted: (loadNewSlot, found) => async (dispatch, getState) => {
      const slot = await loadNewSlot();
      const price = slot ? getCurrentSlotSkipCost(slot) : 0;
      const canPay = price <= (getState().auth.funds?.craftingcoins ?? price);
      const openLater = () => {
        dispatch(craftToast(plan, found));
        if (!close()) return;
        if (slot && canPay) onceOverlaysClose(() => confirmBoostSlot(slot));
        else void dismissModal(planScreenId);
      };
      // `found` is set if the response was lost, and the app found out late that the craft had started. Don't open the
      // craft then: the user may be on another screen by now, and would miss the prize.
      if (found || !slot || price > boosts || !canPay) {
        openLater();
        return;
      }
      dispatch(
        openSlot({
          slot,
          price,
          failedTitle: t('notification_instantCraftFailed', 'Failed to craft plan instantly'),
          purchase: { amount: plan.silvercoinCost, source: 'requirementsScreen' },
          close,
          // Show the prize even if the user has closed the dialog, unless they have also left the screen below.
          waitingScreenId: planScreenId,
          onFailed: openLater,
        }),
      );
    },
  });
