import { type Ask, askThrough } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { Material } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { chooseDuplicates } from './chooseDuplicates';
import { readFreeCopies } from './readFreeCopies';
import { craftPlanStartSlice, resetSelected, toggleSelectTemplateItems } from './slice';

/**
 * Fills the requirements of cards, or those of stickers, as far as it goes. Copies on the market or in a roster count,
 * but can't be given.
 */
async function fill(materials: readonly Material[], ask: Ask) {
  const free = new Map<number, number[]>();
  for (;;) {
    const taken = new Map<number, number>();
    const chosen = materials.map((material) => chooseDuplicates(material, free, taken));
    const takes = chosen.flatMap((one) => one.takes);
    const unread = takes.filter(({ templateId }) => !free.has(templateId));
    const copies = await Promise.all(
      unread.map(({ requirement, templateId }) => readFreeCopies(ask, requirement, templateId)),
    );
    for (const [place, { templateId }] of unread.entries()) free.set(templateId, copies[place] ?? []);
    const hasFailed = copies.includes(undefined);
    if (unread.length === 0 || hasFailed) {
      const choices = takes.map(({ requirement, templateId, take }) => ({
        requirementId: requirement.id,
        templateId,
        // Of copies that several requirements take, each gets its own.
        itemIds: free.get(templateId)?.splice(0, take) ?? [],
      }));
      return { choices, isShort: chosen.some(({ missing }) => missing > 0), hasFailed };
    }
  }
}

interface Options {
  /** Counts anew what the user has toward each of the plan's requirements. */
  recount: () => Promise<{ data?: readonly Material[]; isError: boolean }>;
  /** The duplicates don't suffice. What there is gets selected all the same. */
  onIncomplete: () => void;
}

/** Fills the plan with duplicates, the worst mints of the largest piles, in place of what was selected. */
export const autofill =
  ({ recount, onIncomplete }: Options): Thunk =>
  async (dispatch, getState) => {
    dispatch(resetSelected());
    const current = () => getState().screens.crafting.CraftPlanStart;
    const { round, selected } = current();
    const ask = askThrough(craftPlanStartSlice, dispatch);

    dispatch(craftPlanStartSlice.incrementLoading());
    const { data: materials = [], isError } = await recount();
    // A card's and a sticker's template may have the same id.
    const isOfStickers = ({ requirement }: Material) => requirement.entityType === 'sticker';
    const kinds = [materials.filter((one) => !isOfStickers(one)), materials.filter(isOfStickers)];
    const fills = await Promise.all(isError ? [] : kinds.map((kind) => fill(kind, ask)));
    dispatch(craftPlanStartSlice.decrementLoading());
    // The selection has begun anew meanwhile, or the user has chosen something.
    if (current().round !== round || current().selected !== selected) return;

    for (const choice of fills.flatMap(({ choices }) => choices)) dispatch(toggleSelectTemplateItems(choice));
    if (isError || fills.some(({ hasFailed }) => hasFailed)) {
      dispatch(
        addNotification({
          type: 'error',
          title: t('label_autofillFailed', 'Autofill Failed'),
          subtitle: t('label_couldNotLoad', 'We couldn’t load this.'),
        }),
      );
    } else if (fills.some(({ isShort }) => isShort)) onIncomplete();
  };

/**
 * Takes out of the selection what the user can no longer give: it may have been sold or traded meanwhile. `onGone`
 * is called if there is anything.
 */
export const recheckSelected =
  ({ requirements }: Pick<CraftingPlan, 'requirements'>, onGone: () => void): Thunk =>
  (dispatch, getState) => {
    const ask = askThrough(craftPlanStartSlice, dispatch);
    const current = () => getState().screens.crafting.CraftPlanStart;
    const { selected, round } = current();
    for (const requirement of requirements) {
      for (const [id, { length }] of Object.entries(selected[requirement.id] ?? {})) {
        if (length === 0) continue;
        const templateId = Number(id);
        void readFreeCopies(ask, requirement, templateId).then((free) => {
          if (!free || current().round !== round) return;
          // The user may have gone on choosing.
          const chosen = current().selected[requirement.id]?.[templateId] ?? [];
          const itemIds = chosen.filter((itemId) => free.includes(itemId));
          if (itemIds.length < chosen.length) onGone();
          dispatch(toggleSelectTemplateItems({ requirementId: requirement.id, templateId, itemIds }));
        });
      }
    }
  };
