import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'packs/ViewPack': ScreenSlice;
  }
}

export const viewPackSlice = createScreenSlice({
  name: 'nuvramobile/screens/packs/ViewPack',
  initialState,
  reducers: {},
});
