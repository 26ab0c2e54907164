import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/RosterMatchHistory': ScreenSlice;
  }
}

/** `loading` counts running requests for single matches. The list of matches is in the query cache. */
export const rosterMatchHistorySlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/RosterMatchHistory',
  initialState,
  reducers: {},
});
