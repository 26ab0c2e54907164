import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

interface RostersState extends ScreenSlice {
  /** Changes whose answer was lost, and which may still be made. */
  unsettled: string[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/Home': RostersState;
  }
}

const start: RostersState = { ...initialState, unsettled: [] };

export const rostersSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/Home',
  initialState: start,
  reducers: {
    SET_UNSETTLED: (state, { payload }: PayloadAction<{ change: string; isUnsettled: boolean }>) => {
      const others = state.unsettled.filter((change) => change !== payload.change);
      return { ...state, unsettled: payload.isUnsettled ? [...others, payload.change] : others };
    },
  },
});

export const setUnsettled = rostersSlice.actions.SET_UNSETTLED;
