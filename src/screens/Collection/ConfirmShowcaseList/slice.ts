import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Showcase } from '@/data/records';
import type { Thunk } from '@/network/types';

type WholeShowcase = Pick<Showcase, 'cards' | 'stickers'>;

export interface ConfirmShowcaseState extends ScreenSlice {
  /** The signed-in user's, read anew by each question: a change sends all of it. */
  showcase: WholeShowcase | null;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/ConfirmShowcaseList': ConfirmShowcaseState;
  }
}

const start: ConfirmShowcaseState = { ...initialState, showcase: null };

export const confirmShowcaseSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/ConfirmShowcaseList',
  initialState: start,
  showsError: true,
  reducers: {
    SET_SHOWCASE: (state, { payload }: PayloadAction<WholeShowcase | null>) => ({
      ...state,
      showcase: payload,
    }),
  },
});

const { SET_SHOWCASE } = confirmShowcaseSlice.actions;

export const fetchShowcase = (): Thunk => (dispatch, getState) => {
  dispatch(SET_SHOWCASE(null));
  dispatch(
    confirmShowcaseSlice.request<WholeShowcase>({
      url: `showcase/${getState().auth.user?.id}/all`,
      onSuccess: SET_SHOWCASE,
    }),
  );
};
