import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';

export interface CardStackState extends ScreenSlice {
  validationMessage?: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/CardStack': CardStackState;
  }
}

const start: CardStackState = initialState;

/** The stack itself reads from the cache; the pickers of a trade share this slice. */
export const cardStackSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/CardStack',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {},
});
