/*
 * Defines the Redux state of the store's home screen: the common screen fields plus one counter.
 * Both action creators send the same action, with 1 or -1 as its payload, and the reducer passes
 * it on with the name of the field to update.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice, updateLoading } from '@/core/slices/helpers';

export interface PacksHomeState extends ScreenSlice {
  /** Currently not used: number of running requests for the owned packs. */
  ownedLoading: number;
}

/**
 * Adds this screen to the shared state type by declaration merging.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'packs/Home': PacksHomeState;
  }
}

const start: PacksHomeState = { ...initialState, ownedLoading: 0 };

export const packsHomeSlice = createScreenSlice({
  name: 'nuvramobile/screens/packs/home',
  initialState: start,
  reducers: {
    CHANGE_OWNED_LOADING: (state, action: PayloadAction<number>) =>
      updateLoading(state, action, 'ownedLoading'),
  },
});

export const incrementOwnedLoading = () => packsHomeSlice.actions.CHANGE_OWNED_LOADING(1);
export const decrementOwnedLoading = () => packsHomeSlice.actions.CHANGE_OWNED_LOADING(-1);
