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

/** No screen uses this state at the moment: card stacks are loaded with queries. */
export const cardStackSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/CardStack',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {},
});
