import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ConfirmRedeemItem': ScreenSlice;
  }
}

export const confirmRedeemItemSlice = createScreenSlice({
  // That of the purchase of packs: the two count their requests together.
  name: 'nuvramobile/screens/packs/ConfirmBuyPack',
  initialState,
  reducers: {},
});
