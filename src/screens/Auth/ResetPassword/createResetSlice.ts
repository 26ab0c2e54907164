/*
 * Builds the slice for either reset step, together with the thunk that sends its request. `send`
 * clears the previous outcome, asks the server, and ends with either `success` or an error.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { type Ask, askThrough, mayHaveSucceeded } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { Thunk } from '@/network/types';

export interface ResetState extends ScreenSlice {
  success: boolean;
  /** Whether a request may have succeeded although the app got no usable response. */
  isUnclear: boolean;
}

interface Options {
  onSuccess?: () => void;
  hasHappened?: (ask: Ask) => Promise<boolean>;
}

const start: ResetState = { ...initialState, success: false, isUnclear: false };

/**
 * `step` is also the key under `screens.auth` that `send` reads, so the state must be registered
 * under the same name.
 */
export function createResetSlice(step: 'RequestResetPassword' | 'ResetPassword') {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/packs/${step}`,
    initialState: start,
    showsError: true,
    loadingEnds: 'atOnce',
    reducers: {
      SET_SUCCESS: (state, { payload }: PayloadAction<boolean>) => ({ ...state, success: payload }),
      // No reducer here turns this off again, so a later try still knows that an earlier one was
      // unclear.
      SET_UNCLEAR: (state) => ({ ...state, isUnclear: true }),
    },
  });
  const setSuccess = slice.actions.SET_SUCCESS;

  /**
   * Sends the request. If it fails while `isUnclear` is set, `hasHappened` checks whether this or an earlier try has
   * succeeded.
   */
  const send =
    (url: string, fields: object, { onSuccess, hasHappened }: Options = {}): Thunk =>
    async (dispatch, getState) => {
      // Going back to false first makes a repeated success a new change from false to true.
      dispatch(setSuccess(false));
      dispatch(slice.clearError());
      const ask = askThrough(slice, dispatch);
      const reply = await ask({ method: 'POST', url, body: JSON.stringify(fields) });
      if (mayHaveSucceeded(reply)) dispatch(slice.actions.SET_UNCLEAR());
      // Read after the dispatch above, so it covers this try and earlier ones. If try 1 loses its
      // response and try 2 is refused, it's still true and `hasHappened` is asked.
      const { isUnclear } = getState().screens.auth[step];
      if ('data' in reply || (isUnclear && (await hasHappened?.(ask)))) {
        dispatch(setSuccess(true));
        onSuccess?.();
      } else dispatch(slice.setError('refusal' in reply ? reply.refusal : noResponseText()));
    };

  return Object.assign(slice, { setSuccess, send });
}
