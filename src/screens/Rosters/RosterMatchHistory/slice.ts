import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/RosterMatchHistory': ScreenSlice;
  }
}

/** Counts the matches that are being opened. Their list comes from the cache. */
export const rosterMatchHistorySlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/RosterMatchHistory',
  initialState,
  reducers: {},
});
