import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

interface SelectMapBansState extends ScreenSlice {
  /** A battle is being started. */
  creating: boolean;
  /** The last one could not be started. */
  hasFailed: boolean;
  /** All that have come since the app began, by id: none of them is one that was lost. */
  played: readonly number[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/SelectMapBans': SelectMapBansState;
  }
}

const start: SelectMapBansState = {
  ...initialState,
  creating: false,
  hasFailed: false,
  played: [],
};

export const selectMapBansSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/SelectMapBans',
  initialState: start,
  reducers: {
    SET_CREATING: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      creating: payload,
      hasFailed: false,
    }),
    /** The attempt has ended without a match, as far as anybody knows. */
    SET_FAILED: (state) => ({ ...state, hasFailed: true }),
    ADD_PLAYED: (state, { payload }: PayloadAction<number>) => ({
      ...state,
      played: [...state.played, payload],
    }),
  },
});
