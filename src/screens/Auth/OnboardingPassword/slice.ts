import type { PayloadAction } from '@reduxjs/toolkit';
import { analyticsTrackEvent } from '@/core/analytics/actions';
import { changePasswordFrom } from '@/core/session/changePasswordFrom';
import { clearRecaptchaKey } from '@/core/session/slice';
import { askThrough, isInconclusive } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import type { AppAction, Thunk } from '@/network/types';
import { requestLogin } from '../Login/slice';

interface PasswordState extends ScreenSlice {
  /**
   * The passwords that the account may have, the likeliest first: several if the response to a change was lost. An
   * empty string means that the account has none.
   */
  passwords: string[];
  /** The email address of an account that has been created, or may have been. */
  madeFor?: string;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/OnboardingPassword': PasswordState;
  }
}

const start: PasswordState = { ...initialState, passwords: [''] };

export const passwordSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/OnboardingPassword',
  initialState: start,
  showsError: true,
  loadingEnds: 'atOnce',
  reducers: {
    SET_PASSWORDS: (state, { payload }: PayloadAction<string[]>) => ({ ...state, passwords: payload }),
    SET_MADE_FOR: (state, { payload }: PayloadAction<string>) => ({ ...state, madeFor: payload }),
  },
});
export const { setError } = passwordSlice;
const { SET_PASSWORDS: setPasswords, SET_MADE_FOR: setMadeFor } = passwordSlice.actions;

interface Signup {
  categoryId: number;
  /** Whether the user wants to receive the newsletter. */
  consent: boolean;
  email: string;
  password: string;
  referral: string;
  username: string;
  /** The solved captcha's token. */
  recaptchaKey: string | undefined;
  /** Called instead of creating the account if there is no captcha token. */
  askCaptcha: () => void;
  /** Called after signing in with the new account. */
  handleSuccess: () => void;
}

const register = ({
  categoryId,
  consent,
  email,
  password,
  referral,
  username,
  recaptchaKey,
  askCaptcha,
  handleSuccess,
}: Signup): AppAction => {
  if (!recaptchaKey) return askCaptcha;
  return passwordSlice.request<{ user: { id: number } }>({
    method: 'POST',
    url: 'auth/register',
    query: { categoryId },
    body: JSON.stringify({
      email,
      username,
      password,
      referral,
      subscribeNewsletter: consent,
      hcaptchaResponse: recaptchaKey,
    }),
    onSuccess:
      ({ user }) =>
      (dispatch) => {
        dispatch(analyticsTrackEvent('Registration', user.id));
        dispatch(requestLogin({ email, password, handleSuccess, onNoResponse: notifyNoConnection }));
        dispatch(clearRecaptchaKey());
        dispatch(setMadeFor(email));
      },
    // A captcha token can be used once, so the next try needs a new one.
    onError:
      ({ response, message }) =>
      (dispatch) => {
        dispatch(clearRecaptchaKey());
        dispatch(setError(response || message));
      },
    // Show a toast: an error in the form would disable the CONTINUE button.
    onNoResponse: () => (dispatch) => {
      dispatch(setMadeFor(email));
      dispatch(notifyNoConnection());
    },
  });
};

/** Creates an account and signs in. If an earlier try may have created the account, this tries to sign in first. */
export const requestSignup =
  (signup: Signup): Thunk =>
  (dispatch, getState) => {
    const { email, password, handleSuccess } = signup;
    if (getState().screens.auth.OnboardingPassword.madeFor !== email) {
      dispatch(register(signup));
      return;
    }
    dispatch(
      requestLogin({
        email,
        password,
        handleSuccess: () => {
          dispatch(clearRecaptchaKey());
          handleSuccess();
        },
        onRefused: () => register(signup),
        onNoResponse: notifyNoConnection,
      }),
    );
  };

interface PasswordChange {
  newPassword: string;
  onSuccess?: () => void;
}

/**
 * Sets a password for an account that was created by signing in with a provider. A user who comes back to this step may
 * have set one already. Then the service also requires the old password.
 */
export const updateOAuthPassword =
  ({ newPassword, onSuccess }: PasswordChange): Thunk =>
  async (dispatch, getState) => {
    const { passwords } = getState().screens.auth.OnboardingPassword;
    if (passwords.length === 1 && passwords[0] === newPassword) {
      onSuccess?.();
      return;
    }
    const reply = await changePasswordFrom(passwords, newPassword, askThrough(passwordSlice, dispatch));
    if ('data' in reply) {
      dispatch(setPasswords([newPassword]));
      onSuccess?.();
    } else if ('refusal' in reply && !isInconclusive(reply)) {
      dispatch(setError(reply.refusal));
    } else {
      dispatch(setPasswords([newPassword, ...passwords]));
      dispatch(notifyNoConnection());
    }
  };
