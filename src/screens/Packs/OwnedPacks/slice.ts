import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'packs/OwnedPacks': ScreenSlice;
  }
}

export const ownedPacksSlice = createScreenSlice({
  name: 'nuvramobile/screens/packs/OwnedPacks',
  initialState,
  reducers: {},
});
