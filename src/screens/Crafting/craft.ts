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
import { craftKeyOf, readSlots } from './readSlots';

interface Craft {
  plan: CraftingPlan;
  /** The chosen items by requirement id. */
  entityIdsByRequirement: Record<number, number[]>;
  /** `readMade` loads the slot of the new craft, with its end by the phone's clock. */
  onCrafted: (readMade: () => Promise<CraftingSlot | undefined>, found?: Found) => AppAction;
  /** The order was refused, and the user no longer has one of the chosen items. */
  onGone: () => void;
}

/** Starts a craft with the chosen items. */
export const craft =
  ({ plan, entityIdsByRequirement, onCrafted, onGone }: Craft): Thunk =>
  (dispatch, getState) => {
    const roundOf = () => getState().screens.crafting.CraftPlanStart.round;
    const round = roundOf();
    const opened = () => getState().screens.crafting.Home.opened;
    /** The service may leave out a slot's plan. */
    const mayBeOfPlan = ({ plan: { id, name } }: CraftingSlot) =>
      id ? id === plan.id : !name || name === plan.name;
    /** The newest slot that didn't exist before. */
    const findMade = (slots: readonly CraftingSlot[], before: string[]) =>
      slots
        .filter((slot) => !before.includes(craftKeyOf(slot)) && mayBeOfPlan(slot))
        .sort((one, other) => Date.parse(other.start) - Date.parse(one.start))[0];
    // Sorted by id, as objects sort numeric keys.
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
          const slots = await readSlots(ask);
          if ('refusal' in slots) return new Conflict(slots.refusal);
          return dataOf(slots)?.concat(opened()).map(craftKeyOf);
        },
        request: {
          method: 'POST',
          url: `crafting/plans/${plan.id}`,
          body: JSON.stringify({ silvercoins: plan.silvercoinCost, requirements }),
        },
        reconcile: async (ask, before) => {
          const slots = dataOf(await readSlots(ask));
          if (!slots) return UNKNOWN;
          // The user may have opened the craft already.
          return findMade([...slots, ...opened()], before) ? done() : NOT_DONE;
        },
        onDone: (_, before, found) => (dispatch) => {
          const now = Date.now();
          // If the user has chosen other items in the meantime, only deselect those that are gone.
          dispatch(found || roundOf() !== round ? recheckSelected(plan, () => undefined) : resetSelected());
          const readMade = async () => {
            const slots = dataOf(await readSlots(askThrough(craftingHomeSlice, dispatch)));
            const made = slots && findMade(slots, before);
            // The slot's times are by the service's clock. The craft has just started, so its start shows the difference.
            const end = made && !found && Date.parse(made.end) + now - Date.parse(made.start);
            return made && end ? { ...made, end: new Date(end).toISOString() } : made;
          };
          dispatch(onCrafted(readMade, found));
        },
        failedTitle: t('notification_craftFailed', 'Failed to craft plan'),
        onFailed: (_, isRefused) => {
          if (isRefused) dispatch(recheckSelected(plan, onGone));
        },
        refresh: refreshCrafting,
      }),
    );
  };

/** For a craft that takes its time. */
export function craftToast({ name }: CraftingPlan, found?: Found) {
  const started = `${t('notification_craftStartedOf', 'You have successfully started crafting')} ${name}!`;
  return addNotification({
    type: 'success',
    title: t('notification_craftStarted', 'Craft started successfully'),
    subtitle: found === 'earlier' ? notRepeatedText() : started,
  });
}
