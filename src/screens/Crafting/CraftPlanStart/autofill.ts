import { type Ask, askThrough } from '@/core/slices/ask';
import { addNotification } from '@/core/toasts/slice';
import type { Material } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import type { Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { chooseDuplicates } from './chooseDuplicates';
import { loadAvailableCopies } from './loadAvailableCopies';
import { craftPlanStartSlice, resetSelected, toggleSelectTemplateItems } from './slice';

/**
 * Chooses duplicates for these requirements. The counts in `materials` include copies that can't be used, such as those
 * on the market, so this loads the usable copies of each chosen template, and then chooses again.
 */
async function fill(materials: readonly Material[], ask: Ask) {
  const available = new Map<number, number[]>();
  for (;;) {
    const taken = new Map<number, number>();
    const chosen = materials.map((material) => chooseDuplicates(material, available, taken));
    const takes = chosen.flatMap((one) => one.takes);
    const unloaded = takes.filter(({ templateId }) => !available.has(templateId));
    const copies = await Promise.all(
      unloaded.map(({ requirement, templateId }) => loadAvailableCopies(ask, requirement, templateId)),
    );
    for (const [index, { templateId }] of unloaded.entries()) available.set(templateId, copies[index] ?? []);
    const hasFailed = copies.includes(undefined);
    if (unloaded.length === 0 || hasFailed) {
      const choices = takes.map(({ requirement, templateId, take }) => ({
        requirementId: requirement.id,
        templateId,
        // `splice` also removes these copies from the map, so that no other requirement gets them too.
        itemIds: available.get(templateId)?.splice(0, take) ?? [],
      }));
      return { choices, isShort: chosen.some(({ missing }) => missing > 0), hasFailed };
    }
  }
}

interface Options {
  recountMaterials: () => Promise<{ data?: readonly Material[]; isError: boolean }>;
  /** Called if there are too few duplicates. Those that the user has are selected anyway. */
  onIncomplete: () => void;
}

/** Replaces the selection with duplicates. Takes the copies with the worst mint numbers (serial numbers). */
export const autofill =
  ({ recountMaterials, onIncomplete }: Options): Thunk =>
  async (dispatch, getState) => {
    dispatch(resetSelected());
    const current = () => getState().screens.crafting.CraftPlanStart;
    const { resetCount, selected } = current();
    const ask = askThrough(craftPlanStartSlice, dispatch);

    dispatch(craftPlanStartSlice.incrementLoading());
    const { data: materials = [], isError } = await recountMaterials();
    // Handle cards and stickers separately, because a card template and a sticker template may have the same id.
    const isOfStickers = ({ requirement }: Material) => requirement.entityType === 'sticker';
    const kinds = [materials.filter((one) => !isOfStickers(one)), materials.filter(isOfStickers)];
    const fills = await Promise.all(isError ? [] : kinds.map((kind) => fill(kind, ask)));
    dispatch(craftPlanStartSlice.decrementLoading());
    // While the duplicates were loading, the user may have left the screen or chosen other items.
    if (current().resetCount !== resetCount || current().selected !== selected) return;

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
 * Deselects items that can no longer be used, for example because they have been sold. Calls `onItemsGone` if there are
 * any.
 */
export const recheckSelected =
  ({ requirements }: Pick<CraftingPlan, 'requirements'>, onItemsGone: () => void): Thunk =>
  (dispatch, getState) => {
    const ask = askThrough(craftPlanStartSlice, dispatch);
    const current = () => getState().screens.crafting.CraftPlanStart;
    const { selected, resetCount } = current();
    for (const requirement of requirements) {
      for (const [id, { length }] of Object.entries(selected[requirement.id] ?? {})) {
        if (length === 0) continue;
        const templateId = Number(id);
        void loadAvailableCopies(ask, requirement, templateId).then((available) => {
          if (!available || current().resetCount !== resetCount) return;
          // Use the latest selection: the user may have changed it while the copies were loading.
          const chosen = current().selected[requirement.id]?.[templateId] ?? [];
          const itemIds = chosen.filter((itemId) => available.includes(itemId));
          if (itemIds.length < chosen.length) onItemsGone();
          dispatch(toggleSelectTemplateItems({ requirementId: requirement.id, templateId, itemIds }));
        });
      }
    }
  };
