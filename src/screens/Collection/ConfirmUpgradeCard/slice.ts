import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ConfirmUpgradeCard': ScreenSlice;
  }
}

export const confirmUpgradeCardSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/ConfirmUpgradeCard',
  initialState,
  reducers: {},
});
