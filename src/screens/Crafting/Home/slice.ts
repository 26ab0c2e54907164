import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { PackContents } from '@/data/records';

export interface CraftingHomeState extends ScreenSlice {
  /** What the slot opened last has made. */
  revealed: PackContents;
}

declare module '@/core/state' {
  interface ScreenStates {
    'crafting/Home': CraftingHomeState;
  }
}

const NOTHING: PackContents = { cards: [], stickers: [] };

const start: CraftingHomeState = { ...initialState, revealed: NOTHING };

export const craftingHomeSlice = createScreenSlice({
  name: 'nuvramobile/screens/crafting/Home',
  initialState: start,
  reducers: {
    SET_REVEALED: (state, { payload }: PayloadAction<PackContents | undefined>) => ({
      ...state,
      revealed: payload ?? NOTHING,
    }),
  },
});
