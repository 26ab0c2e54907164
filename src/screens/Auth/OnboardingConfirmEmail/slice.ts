import type { PayloadAction } from '@reduxjs/toolkit';
import { setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { LoginResponse, OwnUser } from '@/data/records';
import type { AppAction } from '@/network/types';
import { enterApp, finishSignIn } from '../finishSignIn';

export interface ConfirmEmailState extends ScreenSlice {
  /** What went well, or what to do next. */
  info: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/OnboardingConfirmEmail': ConfirmEmailState;
  }
}

const start: ConfirmEmailState = { ...initialState, error: '', info: '' };

export const confirmEmailSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/OnboardingConfirmEmail',
  initialState: start,
  showsError: true,
  loadingFalls: 'atOnce',
  reducers: {
    SET_INFO: (state, { payload }: PayloadAction<string>) => ({ ...state, info: payload }),
  },
});

const { setError, clearError, incrementLoading } = confirmEmailSlice;
const setInfo = confirmEmailSlice.actions.SET_INFO;

const begin = (): AppAction => (dispatch) => {
  dispatch(incrementLoading());
  dispatch(clearError());
  dispatch(setInfo(''));
};

/**
 * Enters the app if the address is confirmed by now: on another device, or by a request whose answer was
 * lost. Otherwise goes on with `next`.
 */
const enterIfConfirmed = (next?: AppAction): AppAction =>
  confirmEmailSlice.request<OwnUser>({
    url: 'user/info',
    onSuccess: (user) => {
      if (!user.verifiedEmail) return next;
      return (dispatch) => {
        dispatch(setAuthUser({ user }));
        enterApp({ user });
      };
    },
    onError: () => next,
    onNoResponse: () => next,
  });

const failed =
  (reason: string): AppAction =>
  (dispatch) => {
    dispatch(setError(reason));
    dispatch(enterIfConfirmed());
  };

/** `next` gets the session of the user whose address is now confirmed. */
export const verifyEmail = (code: string, next: (answer: LoginResponse) => void): AppAction =>
  confirmEmailSlice.request<LoginResponse>({
    method: 'POST',
    url: 'auth/verify-email',
    body: JSON.stringify({ code }),
    onLoadStart: begin,
    onSuccess: finishSignIn(next),
    onError: ({ response }) => failed(response),
    onNoResponse: () => failed(noResponseText()),
  });

/** The service knows the address by the session; here it is only named. */
export const sendVerifyEmail = (email: string): AppAction =>
  enterIfConfirmed(
    confirmEmailSlice.request({
      method: 'POST',
      url: 'auth/send-verify-email',
      onLoadStart: begin,
      onSuccess: () => setInfo(`An email with the verification code has been successfully sent to ${email}.`),
      onError: ({ response }) =>
        response.includes('not expired')
          ? setInfo('Please check your inbox for an email containing your verification code.')
          : failed(response),
      onNoResponse: () => failed(noResponseText()),
    }),
  );
