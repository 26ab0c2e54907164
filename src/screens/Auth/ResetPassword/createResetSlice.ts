import type { PayloadAction } from '@reduxjs/toolkit';
import { noAnswerText } from '@/core/notices/noConnection';
import { type Ask, askThrough } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Thunk } from '@/network/types';

export interface ResetState extends ScreenSlice {
  /** The request of this showing of the step went well. */
  success: boolean;
}

interface Options {
  onSuccess?: () => void;
  hasHappened?: (ask: Ask) => Promise<boolean>;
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

  /** `hasHappened` looks, after a refusal or none, whether an earlier try was carried out. */
  const send =
    (url: string, fields: object, { onSuccess, hasHappened }: Options = {}): Thunk =>
    async (dispatch) => {
      dispatch(setSuccess(false));
      dispatch(slice.clearError());
      const ask = askThrough(slice, dispatch);
      const reply = await ask({ method: 'POST', url, body: JSON.stringify(fields) });
      if ('data' in reply || (await hasHappened?.(ask))) {
        dispatch(setSuccess(true));
        onSuccess?.();
      } else dispatch(slice.setError('refusal' in reply ? reply.refusal : noAnswerText()));
    };

  return Object.assign(slice, { setSuccess, send });
}
