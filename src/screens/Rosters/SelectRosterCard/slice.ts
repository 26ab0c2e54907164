import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/SelectRosterCard': ScreenSlice;
  }
}

export const selectRosterCardSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/SelectRosterCard',
  initialState,
  reducers: {},
});
