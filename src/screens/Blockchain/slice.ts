/*
 * Holds the request state that the token steps share: whether one is running, and the message of a
 * failure.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import type { ScreenSlice } from '@/core/slices/helpers';

export interface TokenState extends ScreenSlice {
  validationMessage?: string;
}

/**
 * Types the state that the card's action panel reads as `screens.blockchain.TokenizeModal`.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'blockchain/TokenizeModal': TokenState;
  }
}

const start: TokenState = { loading: 0 };

/** State of the requests that create or move the cards' tokens. */
export const tokenSlice = createScreenSlice({
  name: 'nuvramobile/screens/blockchain',
  initialState: start,
  errorField: 'validationMessage',
  reducers: { RESET: () => start },
});
