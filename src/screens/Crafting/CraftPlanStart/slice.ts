import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { CraftingPlan } from '@/data/records';

/** Ids of items by requirement id and template id. */
export type Selected = Record<number, Record<number, number[]>>;

export interface CraftPlanStartState extends ScreenSlice {
  selected: Selected;
  /** How often the selection has been reset. Requests from before a reset must not change the new selection. */
  resetCount: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'crafting/CraftPlanStart': CraftPlanStartState;
  }
}

interface ItemGroup {
  requirementId: number;
  templateId: number;
}

const start: CraftPlanStartState = { ...initialState, selected: {}, resetCount: 0 };

const withItems = (
  state: CraftPlanStartState,
  { requirementId, templateId }: ItemGroup,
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
    TOGGLE_SELECT_ITEM: (state, { payload }: PayloadAction<ItemGroup & { itemId: number }>) =>
      withItems(state, payload, (before) =>
        before.includes(payload.itemId)
          ? before.filter((id) => id !== payload.itemId)
          : [...before, payload.itemId],
      ),
    TOGGLE_SELECT_ITEMS: (state, { payload }: PayloadAction<ItemGroup & { itemIds: number[] }>) =>
      withItems(state, payload, () => payload.itemIds),
    /** Keeps `loading`, because running requests will still decrement it. */
    RESET_SELECTED: ({ loading, resetCount }) => ({ ...start, loading, resetCount: resetCount + 1 }),
  },
});

export const {
  TOGGLE_SELECT_ITEM: toggleSelectItem,
  TOGGLE_SELECT_ITEMS: toggleSelectTemplateItems,
  RESET_SELECTED: resetSelected,
} = craftPlanStartSlice.actions;

export const selectedByRequirement = (
  { requirements }: Pick<CraftingPlan, 'requirements'>,
  selected: Selected,
): Record<number, number[]> =>
  Object.fromEntries(requirements.map(({ id }) => [id, Object.values(selected[id] ?? {}).flat()]));
