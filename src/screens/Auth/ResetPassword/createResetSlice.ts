import type { PayloadAction } from '@reduxjs/toolkit';
import { type Ask, askThrough, mayBeDone } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { Thunk } from '@/network/types';

export interface ResetState extends ScreenSlice {
  /** The request of this showing of the step went well. */
  success: boolean;
  /** An answer was lost: the step may have been done all the same. */
  isUnclear: boolean;
}

interface Options {
  onSuccess?: () => void;
  hasHappened?: (ask: Ask) => Promise<boolean>;
}

const start: ResetState = { ...initialState, success: false, isUnclear: false };

/** The two steps of a forgotten password are one request each and keep the same things about it. */
export function createResetSlice(step: 'RequestResetPassword' | 'ResetPassword') {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/packs/${step}`,
    initialState: start,
    showsError: true,
    loadingFalls: 'atOnce',
    reducers: {
      SET_SUCCESS: (state, { payload }: PayloadAction<boolean>) => ({ ...state, success: payload }),
      SET_UNCLEAR: (state) => ({ ...state, isUnclear: true }),
    },
  });
  const setSuccess = slice.actions.SET_SUCCESS;

  /** `hasHappened` looks, once an answer was lost, whether a try was carried out. */
  const send =
    (url: string, fields: object, { onSuccess, hasHappened }: Options = {}): Thunk =>
    async (dispatch, getState) => {
      dispatch(setSuccess(false));
      dispatch(slice.clearError());
      const ask = askThrough(slice, dispatch);
      const reply = await ask({ method: 'POST', url, body: JSON.stringify(fields) });
      if (mayBeDone(reply)) dispatch(slice.actions.SET_UNCLEAR());
      const { isUnclear } = getState().screens.auth[step];
      if ('data' in reply || (isUnclear && (await hasHappened?.(ask)))) {
        dispatch(setSuccess(true));
        onSuccess?.();
      } else dispatch(slice.setError('refusal' in reply ? reply.refusal : noResponseText()));
    };

  return Object.assign(slice, { setSuccess, send });
}
