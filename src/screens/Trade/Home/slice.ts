import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

export interface TradesState extends ScreenSlice {
  validationMessage?: string;
  total: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'trade/Home': TradesState;
    'trade/MyTrades': TradesState;
  }
}

const tradesState: TradesState = { ...initialState, total: 0 };

/**
 * Action prefix of the slices for `Home`, `MyTrades` and the chat. They share it, so actions that all three know, such
 * as `CHANGE_LOADING`, change all of them.
 */
export const TRADES_PREFIX = 'nuvramobile/screens/trade/home';

export const tradesSlice = createScreenSlice({
  name: TRADES_PREFIX,
  initialState: tradesState,
  errorField: 'validationMessage',
  reducers: {
    SET_META: (state, { payload }: PayloadAction<Partial<TradesState>>) => ({ ...state, ...payload }),
  },
});
