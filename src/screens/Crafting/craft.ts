import { Conflict, done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { Found } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import { askThrough, dataOf } from '@/core/slices/ask';
import { notRepeatedText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import { refreshCrafting } from '@/data/queryHooks';
import type { CraftingPlan, CraftingSlot } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { recheckSelected } from './CraftPlanStart/autofill';
import { resetSelected } from './CraftPlanStart/slice';
import { craftingHomeSlice } from './Home/slice';
import { craftKeyOf, loadSlots } from './loadSlots';

interface Craft {
  plan: CraftingPlan;
  entityIdsByRequirement: Record<number, number[]>;
  /** `loadNewSlot` loads the slot of the new craft. Its end time may be adjusted to the phone's clock. */
  onCrafted: (loadNewSlot: () => Promise<CraftingSlot | undefined>, found?: Found) => AppAction;
  /** Called if the service has refused the craft, and one of the chosen items can no longer be used. */
  onItemsGone: () => void;
}

export const craft =
  ({ plan, entityIdsByRequirement, onCrafted, onItemsGone }: Craft): Thunk =>
  (dispatch, getState) => {
    const countResets = () => getState().screens.crafting.CraftPlanStart.resetCount;
    const resetCount = countResets();
    const opened = () => getState().screens.crafting.Home.opened;
    /** The service may leave out the plan's id or name. */
    const mayBeOfPlan = ({ plan: { id, name } }: CraftingSlot) =>
      id ? id === plan.id : !name || name === plan.name;
    const findNewSlot = (slots: readonly CraftingSlot[], before: string[]) =>
      slots
        .filter((slot) => !before.includes(craftKeyOf(slot)) && mayBeOfPlan(slot))
        .sort((one, other) => Date.parse(other.start) - Date.parse(one.start))[0];
    // The service expects the requirements in ascending order of their ids. `Object.entries` sorts numeric keys that
    // way.
    const requirements = Object.entries(entityIdsByRequirement).map(([requirementId, entityIds]) => ({
      requirementId: Number(requirementId),
      entityIds,
    }));

    dispatch(
      sendOrder<undefined, string[]>({
        slice: craftingHomeSlice,
        kind: 'start craft',
        name: `craft of plan ${plan.id}`,
        payment: { costType: 'silvercoins', price: plan.silvercoinCost },
        snapshot: async (ask) => {
          const slots = await loadSlots(ask);
          if ('refusal' in slots) return new Conflict(slots.refusal);
          return dataOf(slots)?.concat(opened()).map(craftKeyOf);
        },
        request: {
          method: 'POST',
          url: `crafting/plans/${plan.id}`,
          body: JSON.stringify({ silvercoins: plan.silvercoinCost, requirements }),
        },
        reconcile: async (ask, before) => {
          const slots = dataOf(await loadSlots(ask));
          if (!slots) return UNKNOWN;
          // Look among the opened crafts too: the user may already have opened the new one.
          return findNewSlot([...slots, ...opened()], before) ? done() : NOT_DONE;
        },
        onDone: (_, before, found) => (dispatch) => {
          const now = Date.now();
          // The selection may already be for another craft. If so, only deselect the items that are gone.
          dispatch(
            found || countResets() !== resetCount ? recheckSelected(plan, () => undefined) : resetSelected(),
          );
          const loadNewSlot = async () => {
            const slots = dataOf(await loadSlots(askThrough(craftingHomeSlice, dispatch)));
            const newSlot = slots && findNewSlot(slots, before);
            // The craft has just started, so `start` shows how far the phone's clock differs from the service's.
            const end = newSlot && !found && Date.parse(newSlot.end) + now - Date.parse(newSlot.start);
            return newSlot && end ? { ...newSlot, end: new Date(end).toISOString() } : newSlot;
          };
          dispatch(onCrafted(loadNewSlot, found));
        },
        failedTitle: t('notification_craftFailed', 'Failed to craft plan'),
        onFailed: (_, isRefused) => {
          if (isRefused) dispatch(recheckSelected(plan, onItemsGone));
        },
        refresh: refreshCrafting,
      }),
    );
  };

export function craftToast({ name }: CraftingPlan, found?: Found) {
  const started = `${t('notification_craftStartedOf', 'You have successfully started crafting')} ${name}!`;
  return addNotification({
    type: 'success',
    title: t('notification_craftStarted', 'Craft started successfully'),
    subtitle: found === 'earlier' ? notRepeatedText() : started,
  });
}
