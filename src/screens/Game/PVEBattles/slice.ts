/*
 * Keeps the circuits of the category in the store and loads them from the server. `fetchCircuits`
 * sends the request through the slice, and its success dispatches `SET_CIRCUITS` with the list
 * from the response.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Circuit } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface PVEBattlesState extends ScreenSlice {
  /** Those of the category, as they were loaded last. */
  circuits: Circuit[];
}

/**
 * Adds this screen's key to the shared state type. It affects types alone and adds nothing at
 * runtime.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'game/PVEBattles': PVEBattlesState;
  }
}

const start: PVEBattlesState = { ...initialState, circuits: [] };

export const pveBattlesSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/PVEBattles',
  initialState: start,
  ofCategory: ['circuits'],
  reducers: {
    // Replaces the whole list, so circuits that are absent from the latest response disappear.
    SET_CIRCUITS: (state, { payload }: PayloadAction<Circuit[]>) => ({ ...state, circuits: payload }),
  },
});

const { SET_CIRCUITS } = pveBattlesSlice.actions;

export const fetchCircuits = (): AppAction =>
  pveBattlesSlice.request<{ circuits: Circuit[] }>({
    url: 'ultimate-team/circuits',
    ofCategory: true,
    onSuccess: ({ circuits }) => SET_CIRCUITS(circuits),
  });
