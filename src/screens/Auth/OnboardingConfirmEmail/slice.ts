import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { LoginResponse } from '@/data/records';
import type { AppAction } from '@/network/types';
import { finishSignIn } from '../finishSignIn';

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

/** `next` gets the session of the user whose address is now confirmed. */
export const verifyEmail = (code: string, next: (answer: LoginResponse) => void): AppAction =>
  confirmEmailSlice.request<LoginResponse>({
    method: 'POST',
    url: 'auth/verify-email',
    body: JSON.stringify({ code }),
    onLoadStart: begin,
    onSuccess: (answer) => finishSignIn(answer, next),
  });

/** The service knows the address by the session; here it is only named. */
export const sendVerifyEmail = (email: string): AppAction =>
  confirmEmailSlice.request({
    method: 'POST',
    url: 'auth/send-verify-email',
    onLoadStart: begin,
    onSuccess: () => setInfo(`An email with the verification code has been successfully sent to ${email}.`),
    onError: ({ response }) =>
      String(response).includes('not expired')
        ? setInfo('Please check your inbox for an email containing your verification code.')
        : setError(response),
  });
