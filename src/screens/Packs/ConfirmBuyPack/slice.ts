/*
 * Holds the result of the latest pack purchase, next to the general state of a screen such as
 * `loading`. `buyPack` clears the result before each order and sets it when the packs are found to
 * be bought; the dialog reads it to decide whether to close.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

export interface ConfirmBuyPackState extends ScreenSlice {
  success: boolean;
  /** Id of the pack that opens if `openAfterBuying` is set. It may be an older pack of the same template. */
  boughtPackId: number | null;
  /**
   * Lets the dialog tell whether a success belongs to the pack that it shows.
   */
  boughtPackTemplateId: number | null;
}

/**
 * Adds this slice's type to the shared map of screen states.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'packs/ConfirmBuyPack': ConfirmBuyPackState;
  }
}

const start: ConfirmBuyPackState = {
  ...initialState,
  success: false,
  boughtPackId: null,
  boughtPackTemplateId: null,
};

type Purchase = { success: boolean } & Partial<
  Pick<ConfirmBuyPackState, 'boughtPackId' | 'boughtPackTemplateId'>
>;

export const confirmBuyPackSlice = createScreenSlice({
  name: 'nuvramobile/screens/packs/ConfirmBuyPack',
  initialState: start,
  reducers: {
    // Ids are kept only with a success; otherwise, or if they are missing or 0, they become null.
    // The spread preserves `loading` while an order is running.
    SET_BUY_PACK_SUCCESS: (state, { payload }: PayloadAction<Purchase>) => ({
      ...state,
      success: payload.success,
      boughtPackId: (payload.success && payload.boughtPackId) || null,
      boughtPackTemplateId: (payload.success && payload.boughtPackTemplateId) || null,
    }),
  },
});

export const setBuyPackSuccess = confirmBuyPackSlice.actions.SET_BUY_PACK_SUCCESS;
