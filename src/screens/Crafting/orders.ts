import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { refreshCrafting } from '@/data/queryHooks';
import type { CraftingPlan, CraftingSlot, PackContents } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { recheckSelected } from './CraftPlanStart/autofill';
import { resetSelected } from './CraftPlanStart/slice';
import {
  type BegunCraft,
  craftingHomeSlice,
  fetchUserSlots,
  forgetSlot,
  setBegun,
  setRevealed,
} from './Home/slice';
import { getCurrentSlotSkipCost } from './skipCost';
import { track } from './track';

/*
 * The two orders that cost something: to craft a plan, and to open what it made before its time. Either may be
 * repeated, whatever became of the last one: nothing is crafted, opened or paid for twice.
 */

const failed = (title: string, subtitle: string) => addNotification({ type: 'error', title, subtitle });

const craftFailed = (reason: string) => failed(t('notification_craftFailed', 'Failed to craft plan'), reason);

/** For an outcome that can't be found out: the next try begins by looking for it. */
const safeToRepeat = () =>
  t('notification_safeToRepeat', 'The connection was lost. Try again: nothing is paid for twice.');

/** For an order without an answer of which nothing is to be seen. One that was given up may still be carried out. */
const nothingSeen = ({ name }: Error) =>
  name === 'AbortError'
    ? safeToRepeat()
    : t('notification_purchaseLost', 'The connection was lost. Nothing was charged.');

const refresh = (): Thunk => (dispatch) => {
  refreshCrafting();
  dispatch(fetchUserFunds());
};

export interface MadeCraft {
  slot: CraftingSlot;
  /** The crafting coins that open it now. */
  price: number;
}

/** What the begun craft has made, if it was of this plan and isn't opened yet. */
export function findMade(
  begun: BegunCraft | undefined,
  { id: planId }: Pick<CraftingPlan, 'id'>,
  slots: readonly CraftingSlot[] = [],
): MadeCraft | undefined {
  if (begun?.planId !== planId) return undefined;
  const [slot] = slots
    .filter(({ id, plan }) => plan.id === planId && !begun.slotIds.includes(id))
    .sort((one, other) => Date.parse(other.start) - Date.parse(one.start));
  if (!slot) return undefined;
  // The service's clock counts. The phone's may be minutes off, and a craft that has just begun tells how much.
  const now = Date.parse(slot.start) + Date.now() - begun.at;
  return { slot, price: getCurrentSlotSkipCost(slot, now) };
}

interface Craft {
  plan: CraftingPlan;
  /** The chosen items by requirement id. */
  entityIdsByRequirement: Record<number, number[]>;
  onMade: (made: MadeCraft) => AppAction;
  /**
   * What the user was asked about is gone: a chosen item is no longer theirs to give, or the craft has been opened
   * and nobody has seen what came out.
   */
  onGone: () => void;
}

/** Crafts a plan. What an earlier order of it has made is handed on first, in place of a new one. */
export const craftOnce = (craft: Craft): AppAction =>
  look(craft, (slots) => orderCraft(craft, slots), craftFailed);

const look = (
  { plan, onMade, onGone }: Craft,
  otherwise: (slots: CraftingSlot[]) => AppAction,
  onFailed: (reason: string) => AppAction,
): AppAction =>
  fetchUserSlots({
    onSlots: (slots) => (dispatch, getState) => {
      const { begun } = getState().screens.crafting.Home;
      const made = findMade(begun, plan, slots);
      if (begun && made) {
        dispatch(setBegun({ ...begun, slotId: made.slot.id }));
        dispatch(resetSelected());
        dispatch(onMade(made));
      } else if (begun?.planId === plan.id && begun.slotId) dispatch(endUnseen(begun.slotId, onGone));
      else dispatch(otherwise(slots));
    },
    onFailed,
  });

/** A slot that is gone has been opened, whatever its answer was. */
const endUnseen =
  (slotId: number, onGone: () => void): Thunk =>
  (dispatch) => {
    dispatch(forgetSlot(slotId));
    dispatch(
      addNotification({
        title: t('notification_craftOpened', 'Your craft has been opened'),
        subtitle: t('notification_prizeInLibrary', 'The prize is in your library.'),
      }),
    );
    onGone();
  };

const orderCraft =
  (craft: Craft, slotsBefore: CraftingSlot[]): Thunk =>
  (dispatch) => {
    const { plan, entityIdsByRequirement, onGone } = craft;
    const begin = () =>
      setBegun({ planId: plan.id, slotIds: slotsBefore.map(({ id }) => id), at: Date.now() });
    // Numbers as keys come in ascending order.
    const requirements = Object.entries(entityIdsByRequirement).map(([requirementId, entityIds]) => ({
      requirementId: Number(requirementId),
      entityIds,
    }));

    dispatch(begin());
    dispatch(
      craftingHomeSlice.request({
        method: 'POST',
        url: `crafting/plans/${plan.id}`,
        body: JSON.stringify({ silvercoins: plan.silvercoinCost, requirements }),
        onSuccess: () => (then) => {
          then(begin());
          then(resetSelected());
          then(look(craft, craftWaits, craftWaits));
        },
        onError:
          ({ response, message }) =>
          (then) => {
            then(craftFailed(response || message));
            then(recheckSelected(plan, onGone));
          },
        onNoAnswer: (error) =>
          look(
            craft,
            () => craftFailed(nothingSeen(error)),
            () => craftFailed(safeToRepeat()),
          ),
        refresh,
      }),
    );
  };

const craftWaits = () =>
  addNotification({
    title: t('notification_craftWaits', 'Your craft waits for you'),
    subtitle: t('notification_craftWaitsWhere', 'You find it above the crafting plans.'),
  });

interface Opening extends MadeCraft, Pick<Craft, 'onGone'> {
  failedTitle: string;
  /** For the analytics. */
  purchase: { amount: number; source: string };
  onOpened: () => void;
}

/** Opens a slot for its price and keeps what comes out for the reveal. */
export const openSlotOnce =
  ({ slot, price, failedTitle, purchase, onOpened, onGone }: Opening): Thunk =>
  (dispatch) => {
    /** Gets what to say should the slot still be there, and should nobody know. */
    const findOut = (reason: string, reasonUnseen = reason) =>
      fetchUserSlots({
        onSlots: (slots) =>
          slots.some(({ id }) => id === slot.id) ? failed(failedTitle, reason) : endUnseen(slot.id, onGone),
        onFailed: () => failed(failedTitle, reasonUnseen),
      });

    dispatch(setRevealed());
    dispatch(
      craftingHomeSlice.request<PackContents>({
        method: 'POST',
        url: `crafting/slots/${slot.id}/open-instant`,
        body: JSON.stringify({ craftingcoins: price }),
        onSuccess: (contents) => (then) => {
          then(setRevealed(contents));
          then(forgetSlot(slot.id));
          then(track('crafting_collected'));
          then(track('transaction_craftInstantPurchase', purchase));
          onOpened();
        },
        onError: ({ response, message }) => findOut(response || message),
        onNoAnswer: (error) => findOut(nothingSeen(error), safeToRepeat()),
        refresh,
      }),
    );
  };
