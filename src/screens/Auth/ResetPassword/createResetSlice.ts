import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Thunk } from '@/network/types';

export interface ResetState extends ScreenSlice {
  /** The request of this showing of the step went well. */
  success: boolean;
}

const start: ResetState = { ...initialState, success: false };

/** The two steps of a forgotten password are one request each and keep the same things about it. */
export function createResetSlice(step: 'RequestResetPassword' | 'ResetPassword') {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/packs/${step}`,
    initialState: start,
    showsError: true,
    loadingFalls: 'atOnce',
    reducers: {
      SET_SUCCESS: (state, { payload }: PayloadAction<boolean>) => ({ ...state, success: payload }),
    },
  });
  const setSuccess = slice.actions.SET_SUCCESS;

  const send =
    (url: string, fields: object, onSuccess?: () => void): Thunk =>
    (dispatch) => {
      dispatch(setSuccess(false));
      dispatch(slice.clearError());
      dispatch(
        slice.request({
          method: 'POST',
          url,
          body: JSON.stringify(fields),
          onSuccess: () => (then) => {
            then(setSuccess(true));
            onSuccess?.();
          },
        }),
      );
    };

  return Object.assign(slice, { setSuccess, send });
}
