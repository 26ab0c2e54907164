import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { CraftingSlot, PackContents } from '@/data/records';

/** `loading` is above 0 while a craft is being started or opened, or a slot is being bought. */
export interface CraftingHomeState extends ScreenSlice {
  /** The items from the craft that was opened last. */
  revealed: PackContents;
  /**
   * Crafts that the user has recently opened, or tried to. The service lists only unopened ones, so `craft` also looks
   * here when it checks whether a craft was started.
   */
  opened: readonly CraftingSlot[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'crafting/Home': CraftingHomeState;
  }
}

const NOTHING: PackContents = { cards: [], stickers: [] };

const start: CraftingHomeState = { ...initialState, revealed: NOTHING, opened: [] };

export const craftingHomeSlice = createScreenSlice({
  name: 'nuvramobile/screens/crafting/Home',
  initialState: start,
  reducers: {
    SET_REVEALED: (state, { payload }: PayloadAction<PackContents | undefined>) => ({
      ...state,
      revealed: payload ?? NOTHING,
    }),
    ADD_OPENED: (state, { payload }: PayloadAction<CraftingSlot>) => ({
      ...state,
      opened: [...state.opened, payload],
    }),
  },
});

export const { SET_REVEALED: setRevealed, ADD_OPENED: addOpened } = craftingHomeSlice.actions;
