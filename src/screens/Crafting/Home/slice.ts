import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { PackContents } from '@/data/records';

/** A craft that was ordered. What became of it may be unknown. */
export interface BegunCraft {
  planId: number;
  /** The crafts that there were before. */
  slotIds: number[];
  /** By the phone's clock. */
  at: number;
  /** What it has made, once that is known. */
  slotId?: number;
}

/** `loading` counts the requests of crafts and openings: while there are any, no other may begin. */
export interface CraftingHomeState extends ScreenSlice {
  /** What the slot opened last has made. */
  revealed: PackContents;
  /**
   * The last one that hasn't been opened. One that was surely not carried out is forgotten, or a craft from another
   * phone would be taken for what it has made.
   */
  begun?: BegunCraft;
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
    SET_BEGUN: (state, { payload }: PayloadAction<BegunCraft | undefined>) => ({ ...state, begun: payload }),
    /** The slot has been opened. */
    FORGET_SLOT: (state, { payload }: PayloadAction<number>) => ({
      ...state,
      begun: state.begun?.slotId === payload ? undefined : state.begun,
    }),
  },
});

export const {
  SET_REVEALED: setRevealed,
  SET_BEGUN: setBegun,
  FORGET_SLOT: forgetSlot,
} = craftingHomeSlice.actions;
