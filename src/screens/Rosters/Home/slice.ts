import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/Home': ScreenSlice;
  }
}

export const rostersSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/Home',
  initialState,
  reducers: {},
});
