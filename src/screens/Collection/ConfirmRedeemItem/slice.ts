import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ConfirmRedeemItem': ScreenSlice;
  }
}

export const confirmRedeemItemSlice = createScreenSlice({
  // The same name as the slice for buying packs, so the two share their loading state.
  name: 'nuvramobile/screens/packs/ConfirmBuyPack',
  initialState,
  reducers: {},
});
