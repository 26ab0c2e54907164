import type { PayloadAction } from '@reduxjs/toolkit';
import { type Ask, askThrough, mayHaveSucceeded } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { Thunk } from '@/network/types';

export interface ResetState extends ScreenSlice {
  /** The step has succeeded since its screen was opened. */
  success: boolean;
  /** A response was lost, so the step may have succeeded anyway. */
  isUnclear: boolean;
}

interface Options {
  onSuccess?: () => void;
  hasHappened?: (ask: Ask) => Promise<boolean>;
}

const start: ResetState = { ...initialState, success: false, isUnclear: false };

/** The state of one of the two steps for a forgotten password. Each is a single request. */
export function createResetSlice(step: 'RequestResetPassword' | 'ResetPassword') {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/packs/${step}`,
    initialState: start,
    showsError: true,
    loadingEnds: 'atOnce',
    reducers: {
      SET_SUCCESS: (state, { payload }: PayloadAction<boolean>) => ({ ...state, success: payload }),
      SET_UNCLEAR: (state) => ({ ...state, isUnclear: true }),
    },
  });
  const setSuccess = slice.actions.SET_SUCCESS;

  /** After a lost response, `hasHappened` checks whether the step has succeeded. */
  const send =
    (url: string, fields: object, { onSuccess, hasHappened }: Options = {}): Thunk =>
    async (dispatch, getState) => {
      dispatch(setSuccess(false));
      dispatch(slice.clearError());
      const ask = askThrough(slice, dispatch);
      const reply = await ask({ method: 'POST', url, body: JSON.stringify(fields) });
      if (mayHaveSucceeded(reply)) dispatch(slice.actions.SET_UNCLEAR());
      const { isUnclear } = getState().screens.auth[step];
      if ('data' in reply || (isUnclear && (await hasHappened?.(ask)))) {
        dispatch(setSuccess(true));
        onSuccess?.();
      } else dispatch(slice.setError('refusal' in reply ? reply.refusal : noResponseText()));
    };

  return Object.assign(slice, { setSuccess, send });
}
