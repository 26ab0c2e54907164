/*
 * Creates the slice with the loading and error state of the rename dialog, and declares its type
 * among the screen states.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/UpdateRosterDialog': ScreenSlice;
  }
}

export const updateRosterDialogSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/UpdateRosterName',
  initialState,
  reducers: {},
  showsError: true,
});
