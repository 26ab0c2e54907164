import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';

export interface SellState extends ScreenSlice {
  validationMessage?: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'market/Sell': SellState;
  }
}

const start: SellState = { loading: 0 };

export const sellSlice = createScreenSlice({
  name: 'nuvramobile/screens/market/sell',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {},
});
