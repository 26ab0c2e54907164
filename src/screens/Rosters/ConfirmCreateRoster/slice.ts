/*
 * Creates the store slice for the roster creation confirmation, with the shared initial state and
 * no reducers of its own.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/ConfirmCreateRoster': ScreenSlice;
  }
}

export const confirmCreateRosterSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/ConfirmCreateRoster',
  initialState,
  reducers: {},
});
