import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Circuit } from '@/data/records';
import type { Thunk } from '@/network/types';

export interface PVEBattlesState extends ScreenSlice {
  /** Those of the category, as they were loaded last. */
  circuits: Circuit[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/PVEBattles': PVEBattlesState;
  }
}

const start: PVEBattlesState = { ...initialState, circuits: [] };

export const pveBattlesSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/PVEBattles',
  initialState: start,
  reducers: {
    SET_CIRCUITS: (state, { payload }: PayloadAction<Circuit[]>) => ({ ...state, circuits: payload }),
  },
});

const { SET_CIRCUITS } = pveBattlesSlice.actions;

export const fetchCircuits = (): Thunk => (dispatch, getState) =>
  dispatch(
    pveBattlesSlice.request<{ circuits: Circuit[] }>({
      url: 'ultimate-team/circuits',
      query: { categoryId: getState().app.category },
      onSuccess: ({ circuits }) => SET_CIRCUITS(circuits),
    }),
  );
