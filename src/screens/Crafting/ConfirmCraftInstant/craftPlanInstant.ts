import { onceOverlaysClose } from '@/navigation/navigator';
import type { AppAction } from '@/network/types';
import { confirmBoostSlot } from '@/routes/crafting';
import { t } from '@/translations/t';
import { craft, craftToast } from '../craft';
import { openSlot } from '../openSlot';
import { getCurrentSlotSkipCost } from '../skipCost';

interface Options extends Pick<Parameters<typeof craft>[0], 'plan' | 'entityIdsByRequirement'> {
  /** Closes the question, and tells whether it was still open. */
  close: () => boolean;
  /** The component id of the plan's screen. */
  planScreenId: string;
}

/**
 * Crafts a plan, and opens at once what it has made if the user has agreed to the price and can pay it. Otherwise the
 * craft waits, and opening it is another question.
 */
export const craftPlanInstant = ({ plan, entityIdsByRequirement, close, planScreenId }: Options): AppAction =>
  craft({
    plan,
    entityIdsByRequirement,
    onGone: close,
    onCrafted: (readMade, found) => async (dispatch, getState) => {
      const slot = await readMade();
      const price = slot ? getCurrentSlotSkipCost(slot) : 0;
      const balance = getState().auth.funds?.craftingcoins ?? price;
      const letWait = () => {
        dispatch(craftToast(plan, found));
        if (close() && slot) onceOverlaysClose(() => confirmBoostSlot(slot));
      };
      const isAgreed = !found && price <= (plan.craftingcoinInstantCost ?? -1);
      if (!slot || !isAgreed || price > balance) {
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
