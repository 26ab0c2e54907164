import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';

export interface TokenState extends ScreenSlice {
  validationMessage?: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'blockchain/TokenizeModal': TokenState;
  }
}

const start: TokenState = { loading: 0 };

/** What is asked for the tokens of cards. */
export const tokenSlice = createScreenSlice({
  name: 'nuvramobile/screens/blockchain',
  initialState: start,
  errorField: 'validationMessage',
  reducers: { RESET: () => start },
});
