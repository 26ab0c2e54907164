/*
 * Creates the store slice that `upgradeCardLevel` hands to its order and whose `loading` value the
 * upgrade sheet reads.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

declare module '@/core/state' {
  interface ScreenStates {
    'rosters/ConfirmUpgradeRosterCard': ScreenSlice;
  }
}

export const confirmUpgradeRosterCardSlice = createScreenSlice({
  name: 'nuvramobile/screens/rosters/ConfirmUpgradeRosterCard',
  initialState,
  reducers: {},
});
