import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { CraftingPlan } from '@/data/records';

/** Ids of items by requirement id and template id. */
export type Selected = Record<number, Record<number, number[]>>;

export interface CraftPlanStartState extends ScreenSlice {
  /** What the user gives for a craft, each template's items in the order in which they were chosen. */
  selected: Selected;
  /** Counts the selections: what was asked for an earlier one no longer fits. */
  round: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'crafting/CraftPlanStart': CraftPlanStartState;
  }
}

interface Place {
  requirementId: number;
  templateId: number;
}

const start: CraftPlanStartState = { ...initialState, selected: {}, round: 0 };

const withItems = (
  state: CraftPlanStartState,
  { requirementId, templateId }: Place,
  change: (before: number[]) => number[],
): CraftPlanStartState => {
  const ofRequirement = state.selected[requirementId];
  const items = change(ofRequirement?.[templateId] ?? []);
  return {
    ...state,
    selected: { ...state.selected, [requirementId]: { ...ofRequirement, [templateId]: items } },
  };
};

export const craftPlanStartSlice = createScreenSlice({
  name: 'nuvramobile/screens/crafting/CraftPlanStart',
  initialState: start,
  reducers: {
    TOGGLE_SELECT_ITEM: (state, { payload }: PayloadAction<Place & { itemId: number }>) =>
      withItems(state, payload, (before) =>
        before.includes(payload.itemId)
          ? before.filter((id) => id !== payload.itemId)
          : [...before, payload.itemId],
      ),
    TOGGLE_SELECT_ITEMS: (state, { payload }: PayloadAction<Place & { itemIds: number[] }>) =>
      withItems(state, payload, () => payload.itemIds),
    /** Requests that are still under way go on counting. */
    RESET_SELECTED: ({ loading, round }) => ({ ...start, loading, round: round + 1 }),
  },
});

export const {
  TOGGLE_SELECT_ITEM: toggleSelectItem,
  TOGGLE_SELECT_ITEMS: toggleSelectTemplateItems,
  RESET_SELECTED: resetSelected,
} = craftPlanStartSlice.actions;

/** The items chosen for each of the plan's requirements, by its id; those of one template stand together. */
export const selectedByRequirement = (
  { requirements }: Pick<CraftingPlan, 'requirements'>,
  selected: Selected,
): Record<number, number[]> =>
  Object.fromEntries(requirements.map(({ id }) => [id, Object.values(selected[id] ?? {}).flat()]));
