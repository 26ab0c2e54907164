import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

interface SelectMapBansState extends ScreenSlice {
  /** Whether a battle is being started. */
  creating: boolean;
  /** Whether the last attempt to start a match has failed, or its outcome is unknown. */
  hasFailed: boolean;
  /**
   * Ids of matches whose result the app already has. When it looks for a match whose response was lost, it skips these.
   */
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
    SET_FAILED: (state) => ({ ...state, hasFailed: true }),
    ADD_PLAYED: (state, { payload }: PayloadAction<number>) => ({
      ...state,
      played: [...state.played, payload],
    }),
  },
});
