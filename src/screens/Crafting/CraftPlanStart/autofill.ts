import { addNotification } from '@/core/notices/slice';
import { type Material, userItemsChanged } from '@/data/queryHooks';
import type { Card, CraftingPlan, CraftingRequirement, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { ApiError } from '@/network/ApiError';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { chooseDuplicates } from './chooseDuplicates';
import { craftPlanStartSlice, resetSelected, toggleSelectTemplateItems } from './slice';

interface Wanted {
  requirement: CraftingRequirement;
  templateId: number;
  /** Chooses among the user's free copies, of which the worst mint comes first. */
  choose: (itemIds: number[]) => number[];
  onError?: (error: ApiError) => AppAction;
}

/** Chooses a template's items, unless the selection has begun anew when the answer comes. */
const selectCopies =
  ({ requirement, templateId, choose, onError }: Wanted): Thunk =>
  (dispatch, getState) => {
    const roundOf = () => getState().screens.crafting.CraftPlanStart.round;
    const round = roundOf();
    const path = requirement.entityType === 'sticker' ? 'user-stickers' : 'user-cards';
    dispatch(
      craftPlanStartSlice.request<{ cards?: Card[]; stickers?: Sticker[] }>({
        url: `crafting/${path}/${templateId}`,
        onSuccess: ({ cards, stickers }) => {
          if (roundOf() !== round) return undefined;
          const itemIds = choose(recordsOf<Card | Sticker>(stickers ?? cards).map(({ id }) => id));
          return toggleSelectTemplateItems({ requirementId: requirement.id, templateId, itemIds });
        },
        onError,
      }),
    );
  };

const autofillFailed = ({ response }: ApiError) =>
  addNotification({
    type: 'error',
    title: t('label_autofillFailed', 'Autofill Failed'),
    subtitle: response,
  });

interface Options {
  /** Of all the plan's requirements. */
  materials: readonly Material[];
  /** The duplicates don't suffice. What there is gets selected all the same. */
  onIncomplete: () => void;
}

/** Fills the plan with duplicates, the worst mints of the largest piles, in place of what was selected. */
export const autofill =
  ({ materials, onIncomplete }: Options): Thunk =>
  (dispatch) => {
    dispatch(resetSelected());
    const choices = materials.map((material) => ({ ...material, ...chooseDuplicates(material) }));
    for (const { requirement, takes } of choices) {
      for (const { templateId, take } of takes) {
        const choose = (itemIds: number[]) => {
          const spare = Math.max(0, itemIds.length - 1);
          // Copies have gone since they were counted: the last one stays all the same, and the next try knows of it.
          if (spare < take) userItemsChanged();
          return itemIds.slice(0, Math.min(take, spare));
        };
        dispatch(selectCopies({ requirement, templateId, choose, onError: autofillFailed }));
      }
    }
    if (choices.some(({ missing }) => missing > 0)) onIncomplete();
  };

/**
 * Takes out of the selection what the user can no longer give: it may have been sold or traded meanwhile. `onGone`
 * is called if there is anything.
 */
export const recheckSelected =
  ({ requirements }: Pick<CraftingPlan, 'requirements'>, onGone: () => void): Thunk =>
  (dispatch, getState) => {
    const { selected } = getState().screens.crafting.CraftPlanStart;
    for (const requirement of requirements) {
      for (const [templateId, chosen] of Object.entries(selected[requirement.id] ?? {})) {
        if (chosen.length === 0) continue;
        const choose = (itemIds: number[]) => {
          const left = chosen.filter((id) => itemIds.includes(id));
          if (left.length < chosen.length) onGone();
          return left;
        };
        dispatch(selectCopies({ requirement, templateId: Number(templateId), choose }));
      }
    }
  };
