/*
 * Creates the store slice that `deleteRoster` passes to `changeRosters` and whose `loading` value
 * the confirmation sheet reads.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/ConfirmDeleteRoster': ScreenSlice;
  }
}

export const confirmDeleteRosterSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/ConfirmDeleteRoster',
  initialState,
  reducers: {},
});
