import { askThrough, dataOf } from '@/core/slices/ask';
import { type Found, Overtaken } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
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
  /** `readMade` gives the slot that the craft has begun, its end by the phone's clock. */
  onCrafted: (readMade: () => Promise<CraftingSlot | undefined>, found?: Found) => AppAction;
  /** It was refused, and a chosen item is no longer the user's to give. */
  onGone: () => void;
}

/** Gives the chosen items for a craft. */
export const craft =
  ({ plan, entityIdsByRequirement, onCrafted, onGone }: Craft): Thunk =>
  (dispatch, getState) => {
    const roundOf = () => getState().screens.crafting.CraftPlanStart.round;
    const round = roundOf();
    const opened = () => getState().screens.crafting.Home.opened;
    /** A slot needn't tell which plan it is of. */
    const mayBeOfPlan = ({ plan: { id, name } }: CraftingSlot) =>
      id ? id === plan.id : !name || name === plan.name;
    /** The newest that there wasn't before. */
    const findMade = (slots: readonly CraftingSlot[], before: string[]) =>
      slots
        .filter((slot) => !before.includes(craftKeyOf(slot)) && mayBeOfPlan(slot))
        .sort((one, other) => Date.parse(other.start) - Date.parse(one.start))[0];
    // Numbers as keys come in ascending order.
    const requirements = Object.entries(entityIdsByRequirement).map(([requirementId, entityIds]) => ({
      requirementId: Number(requirementId),
      entityIds,
    }));

    dispatch(
      sendOrder<unknown, string[]>({
        slice: craftingHomeSlice,
        name: `craft of plan ${plan.id}`,
        payment: { costType: 'silvercoins', price: plan.silvercoinCost },
        note: async (ask) => {
          const slots = await readSlots(ask);
          if ('refusal' in slots) return new Overtaken(slots.refusal);
          return dataOf(slots)?.concat(opened()).map(craftKeyOf);
        },
        request: {
          method: 'POST',
          url: `crafting/plans/${plan.id}`,
          body: JSON.stringify({ silvercoins: plan.silvercoinCost, requirements }),
        },
        findOut: async (ask, before) => {
          const slots = dataOf(await readSlots(ask));
          // The user may have found it first, and opened it.
          return slots && findMade([...slots, ...opened()], before) !== undefined;
        },
        onDone: (_, before, found) => (then) => {
          const now = Date.now();
          // Whoever has gone on choosing meanwhile keeps what is still there to give.
          then(found || roundOf() !== round ? recheckSelected(plan, () => undefined) : resetSelected());
          const readMade = async () => {
            const slots = dataOf(await readSlots(askThrough(craftingHomeSlice, then)));
            const made = slots && findMade(slots, before);
            // The service's clock counts. The phone's may be off, and a craft that has just begun tells how much.
            const end = made && !found && Date.parse(made.end) + now - Date.parse(made.start);
            return made && end ? { ...made, end: new Date(end).toISOString() } : made;
          };
          then(onCrafted(readMade, found));
        },
        failedTitle: t('notification_craftFailed', 'Failed to craft plan'),
        onFailed: (_, isRefused) => {
          if (isRefused) dispatch(recheckSelected(plan, onGone));
        },
        refresh: refreshCrafting,
      }),
    );
  };

/** It isn't opened at once. */
export function craftToast({ name }: CraftingPlan, found?: Found) {
  const started = `${t('notification_craftStartedOf', 'You have successfully started crafting')} ${name}!`;
  return addNotification({
    type: 'success',
    title: t('notification_craftStarted', 'Craft started successfully'),
    subtitle: found === 'earlier' ? notRepeatedText() : started,
  });
}
