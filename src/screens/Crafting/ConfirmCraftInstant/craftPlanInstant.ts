import { whenUncovered } from '@/navigation/navigator';
import type { AppAction } from '@/network/types';
import { confirmBoostSlot } from '@/routes/crafting';
import { t } from '@/translations/t';
import { craft, craftNotice } from '../craft';
import { openSlot } from '../openSlot';
import { getCurrentSlotSkipCost } from '../skipCost';

interface Options extends Pick<Parameters<typeof craft>[0], 'plan' | 'entityIdsByRequirement'> {
  /** Whether the question is still there. */
  isOpen: () => boolean;
  /** Closes it, and tells whether it was still open. */
  close: () => boolean;
}

/**
 * Crafts a plan, and opens at once what it has made if the user has agreed to the price and waits for it. Otherwise
 * that is another question.
 */
export const craftPlanInstant = ({ plan, entityIdsByRequirement, isOpen, close }: Options): AppAction =>
  craft({
    plan,
    entityIdsByRequirement,
    onGone: close,
    onCrafted: (readMade, found) => async (dispatch) => {
      const slot = isOpen() ? await readMade() : undefined;
      const price = slot ? getCurrentSlotSkipCost(slot) : 0;
      const askToOpen = () => {
        if (close() && slot) whenUncovered(() => confirmBoostSlot(slot));
      };
      const isAgreed = !found && price <= (plan.craftingcoinInstantCost ?? -1);
      if (!slot || !isAgreed || !isOpen()) {
        dispatch(craftNotice(plan, found));
        askToOpen();
        return;
      }
      dispatch(
        openSlot({
          slot,
          price,
          failedTitle: t('notification_instantCraftFailed', 'Failed to craft plan instantly'),
          purchase: { amount: plan.silvercoinCost, source: 'requirementsScreen' },
          close,
          onFailed: askToOpen,
        }),
      );
    },
  });
