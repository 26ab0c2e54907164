import { noAnswerText, nothingChangedText } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { fetchUserFunds } from '@/core/session/operations';
import { type Ask, askThrough, dataOf, type Reply, saysNothing } from '@/core/slices/ask';
import { refreshCrafting } from '@/data/queryHooks';
import type { CraftingPlan, CraftingSlot, PackContents } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { recheckSelected } from './CraftPlanStart/autofill';
import { resetSelected } from './CraftPlanStart/slice';
import { type BegunCraft, craftingHomeSlice, forgetSlot, setBegun, setRevealed } from './Home/slice';
import { getCurrentSlotSkipCost } from './skipCost';
import { track } from './track';

/*
 * The two orders that cost something: to craft a plan, and to open what it made before its time. Either may be
 * repeated, whatever became of the last one: nothing is crafted, opened or paid for twice.
 */

const failed = (title: string, subtitle: string) => addNotification({ type: 'error', title, subtitle });

const craftFailed = (reason: string) => failed(t('notification_craftFailed', 'Failed to craft plan'), reason);

type Failure = Exclude<Reply<unknown>, { data: unknown }>;

/** Whether an order certainly hasn't been carried out, when the slots, if they could be read, show nothing of it. */
const isUndone = (failure: Failure, slots: CraftingSlot[] | undefined) =>
  slots !== undefined && !('lost' in failure);

/** Why an order has failed. While nobody knows, the next try begins by looking for what it has made. */
function reasonOf(failure: Failure, slots: CraftingSlot[] | undefined): string {
  if ('refusal' in failure) return failure.refusal;
  return isUndone(failure, slots)
    ? nothingChangedText()
    : t('notification_safeToRepeat', 'The connection was lost. Try again: nothing is paid for twice.');
}

/** The user's crafts that run or wait to be opened. */
async function readSlots(ask: Ask): Promise<Reply<CraftingSlot[]>> {
  const reply = await ask<{ slots: CraftingSlot[] }>({ url: 'crafting/user-slots' });
  return 'data' in reply ? { data: recordsOf(reply.data.slots) } : reply;
}

const refresh = (): Thunk => (dispatch) => {
  refreshCrafting();
  dispatch(fetchUserFunds());
};

export interface MadeCraft {
  /** Its end is by the phone's clock. */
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
  const { slotId, slotIds, at } = begun;
  // A slot needn't tell which plan it is of.
  const isNew = ({ id, plan }: CraftingSlot) => !slotIds.includes(id) && (plan.id ?? planId) === planId;
  const [newest] = slots
    .filter((slot) => (slotId ? slot.id === slotId : isNew(slot)))
    .sort((one, other) => Date.parse(other.start) - Date.parse(one.start));
  if (!newest) return undefined;
  // The service's clock counts. The phone's may be minutes off, and a craft that has just begun tells how much.
  const end = Date.parse(newest.end) + at - Date.parse(newest.start);
  const slot = { ...newest, end: new Date(end).toISOString() };
  return { slot, price: getCurrentSlotSkipCost(slot) };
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
export const craftOnce =
  ({ plan, entityIdsByRequirement, onMade, onGone }: Craft): Thunk =>
  async (dispatch, getState) => {
    const ask = askThrough(craftingHomeSlice, dispatch);
    const { round } = getState().screens.crafting.CraftPlanStart;
    /** The chosen items are given. Whoever has gone on to another plan meanwhile keeps what is chosen there. */
    const forgetChosen = () => {
      if (getState().screens.crafting.CraftPlanStart.round === round) dispatch(resetSelected());
    };
    /** Hands on what the begun craft has made, and tells whether there was anything. */
    const handOn = (slots: CraftingSlot[]): boolean => {
      const { begun } = getState().screens.crafting.Home;
      const made = findMade(begun, plan, slots);
      if (begun && made) {
        dispatch(setBegun({ ...begun, slotId: made.slot.id }));
        forgetChosen();
        dispatch(onMade(made));
        return true;
      }
      if (begun?.planId !== plan.id || !begun.slotId) return false;
      dispatch(endUnseen(begun.slotId, onGone));
      return true;
    };

    const before = await readSlots(ask);
    if (!('data' in before)) {
      dispatch(craftFailed('refusal' in before ? before.refusal : noAnswerText()));
      return;
    }
    if (handOn(before.data)) return;

    const begin = () =>
      dispatch(setBegun({ planId: plan.id, slotIds: before.data.map(({ id }) => id), at: Date.now() }));
    // Numbers as keys come in ascending order.
    const requirements = Object.entries(entityIdsByRequirement).map(([requirementId, entityIds]) => ({
      requirementId: Number(requirementId),
      entityIds,
    }));
    begin();
    const reply = await ask({
      method: 'POST',
      url: `crafting/plans/${plan.id}`,
      body: JSON.stringify({ silvercoins: plan.silvercoinCost, requirements }),
    });
    dispatch(refresh());
    if ('refusal' in reply && !saysNothing(reply)) {
      dispatch(setBegun());
      dispatch(craftFailed(reply.refusal));
      dispatch(recheckSelected(plan, onGone));
      return;
    }
    if ('data' in reply) {
      begin();
      forgetChosen();
    }
    const slots = dataOf(await readSlots(ask));
    if (slots && handOn(slots)) return;
    if ('data' in reply) dispatch(craftWaits());
    else {
      if (isUndone(reply, slots)) dispatch(setBegun());
      dispatch(craftFailed(reasonOf(reply, slots)));
    }
  };

/** What is crafted isn't opened at once, so the next order is a new craft. */
export const leaveToItsTime =
  ({ name }: CraftingPlan, onStarted: () => void): Thunk =>
  (dispatch) => {
    dispatch(setBegun());
    dispatch(
      addNotification({
        type: 'success',
        title: t('notification_craftStarted', 'Craft started successfully'),
        subtitle: `${t('notification_craftStartedOf', 'You have successfully started crafting')} ${name}!`,
      }),
    );
    onStarted();
  };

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

/** Nobody has agreed to that: the question stays, and asks with the new price. */
export const openingCostsMore = (): Thunk => (dispatch) => {
  dispatch(refresh());
  dispatch(
    failed(
      t('label_priceChanged', 'The price has changed.'),
      t('notification_openingCostsMore', 'Opening your craft costs more now. It is still closed.'),
    ),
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
  async (dispatch) => {
    const ask = askThrough(craftingHomeSlice, dispatch);
    dispatch(setRevealed());
    const reply = await ask<PackContents>({
      method: 'POST',
      url: `crafting/slots/${slot.id}/open-instant`,
      body: JSON.stringify({ craftingcoins: price }),
    });
    dispatch(refresh());
    if ('data' in reply) {
      dispatch(setRevealed(reply.data));
      dispatch(forgetSlot(slot.id));
      dispatch(track('crafting_collected'));
      dispatch(track('transaction_craftInstantPurchase', purchase));
      onOpened();
      return;
    }
    const slots = dataOf(await readSlots(ask));
    if (slots?.every(({ id }) => id !== slot.id)) dispatch(endUnseen(slot.id, onGone));
    else dispatch(failed(failedTitle, reasonOf(reply, slots)));
  };
