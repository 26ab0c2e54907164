import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { CraftingSlot, PackContents } from '@/data/records';

/** `loading` counts the requests of crafts and openings: while there are any, no other may begin. */
export interface CraftingHomeState extends ScreenSlice {
  /** What the slot opened last has made. */
  revealed: PackContents;
  /** What this phone has opened, or tried to, so that a lost craft is found even then. */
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
