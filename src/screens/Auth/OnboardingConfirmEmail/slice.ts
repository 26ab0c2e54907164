/*
 * Sends and checks the email confirmation code, and keeps the resulting error or info text. A
 * request can fail in the app although the address is confirmed, so user/info decides in doubt:
 * sendVerifyEmail asks it before sending, and both actions ask it after a failure. If it reports a
 * verified address, the app opens without a code.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { LoginResponse, OwnUser } from '@/data/records';
import type { AppAction } from '@/network/types';
import { enterApp, finishSignIn } from '../finishSignIn';

export interface ConfirmEmailState extends ScreenSlice {
  info: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/OnboardingConfirmEmail': ConfirmEmailState;
  }
}

/**
 * Empty strings mean no message, which is how the screen decides whether to show the message area.
 */
const start: ConfirmEmailState = { ...initialState, error: '', info: '' };

export const confirmEmailSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/OnboardingConfirmEmail',
  initialState: start,
  showsError: true,
  loadingEnds: 'atOnce',
  reducers: {
    SET_INFO: (state, { payload }: PayloadAction<string>) => ({ ...state, info: payload }),
  },
});

const { setError, clearError, incrementLoading } = confirmEmailSlice;
const setInfo = confirmEmailSlice.actions.SET_INFO;

/**
 * Removes the previous outcome, so that an old error doesn't stand beside a new info text. The two
 * POST requests use this, but the user/info check doesn't, since it also runs right after an error
 * has been set.
 */
const begin = (): AppAction => (dispatch) => {
  dispatch(incrementLoading());
  dispatch(clearError());
  dispatch(setInfo(''));
};

/**
 * Opens the app if the address has already been confirmed, on another device or by a request whose response was lost.
 * Otherwise dispatches `next`.
 */
const enterIfConfirmed = (next?: AppAction): AppAction =>
  confirmEmailSlice.request<OwnUser>({
    url: 'user/info',
    onSuccess: (user) => {
      if (!user.verifiedEmail) return next;
      return (dispatch) => {
        // Stores the fresh user before opening the app, because the stored one still counts as
        // unverified.
        dispatch(setAuthUser({ user }));
        enterApp({ user });
      };
    },
    // A failed check counts as not confirmed. Otherwise, a failing user/info would also keep the
    // code from being sent.
    onError: () => next,
    onNoResponse: () => next,
  });

const handleFailure =
  (reason: string): AppAction =>
  (dispatch) => {
    // The reason is shown first and remains if the check finds nothing new. The check gets no
    // follow-up action, which ends the chain here: repeating the failed request could go on
    // forever.
    dispatch(setError(reason));
    dispatch(enterIfConfirmed());
  };

export const verifyEmail = (code: string, next: (response: LoginResponse) => void): AppAction =>
  confirmEmailSlice.request<LoginResponse>({
    method: 'POST',
    url: 'auth/verify-email',
    body: JSON.stringify({ code }),
    onLoadStart: begin,
    onSuccess: finishSignIn(next),
    onError: ({ response }) => handleFailure(response),
    onNoResponse: () => handleFailure(noResponseText()),
  });

/** `email` is only for the message: the service takes the address from the session. */
export const sendVerifyEmail = (email: string): AppAction =>
  enterIfConfirmed(
    confirmEmailSlice.request({
      method: 'POST',
      url: 'auth/send-verify-email',
      onLoadStart: begin,
      onSuccess: () => setInfo(`An email with the verification code has been successfully sent to ${email}.`),
      // A refusal that contains "not expired" means that an earlier code still works, so it is
      // shown as info and needs no check. The match depends on the service's exact wording, and
      // any other text is treated as a failure.
      onError: ({ response }) =>
        response.includes('not expired')
          ? setInfo('Please check your inbox for an email containing your verification code.')
          : handleFailure(response),
      onNoResponse: () => handleFailure(noResponseText()),
    }),
  );
