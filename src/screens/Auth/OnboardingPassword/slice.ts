import type { PayloadAction } from '@reduxjs/toolkit';
import { analyticsTrackEvent } from '@/core/analytics/actions';
import { changePasswordFrom } from '@/core/session/changePasswordFrom';
import { clearRecaptchaKey } from '@/core/session/slice';
import { askThrough, saysNothing } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import type { AppAction, Thunk } from '@/network/types';
import { requestLogin } from '../Login/slice';

interface PasswordState extends ScreenSlice {
  /**
   * What the account's password may be, the likeliest first; empty for none. More than one while the answer to
   * a change is missing. Kept in memory only, and forgotten with the session.
   */
  passwords: string[];
  /** The address of an account that has been made, or may have been: nobody gets another with it. */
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
  loadingFalls: 'atOnce',
  reducers: {
    SET_PASSWORDS: (state, { payload }: PayloadAction<string[]>) => ({ ...state, passwords: payload }),
    SET_MADE_FOR: (state, { payload }: PayloadAction<string>) => ({ ...state, madeFor: payload }),
  },
});
export const { setError } = passwordSlice;
const { SET_PASSWORDS: setPasswords, SET_MADE_FOR: setMadeFor } = passwordSlice.actions;

interface Signup {
  categoryId: number;
  /** To the newsletter. */
  consent: boolean;
  email: string;
  password: string;
  referral: string;
  username: string;
  /** The captcha's answer. */
  recaptchaKey: string | undefined;
  /** A new account needs one, and there is none. */
  askCaptcha: () => void;
  /** Signed in with the new account. */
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
    // The captcha's answer counts once and not for long, so the next try needs another.
    onError:
      ({ response, message }) =>
      (dispatch) => {
        dispatch(clearRecaptchaKey());
        dispatch(setError(response || message));
      },
    // As the form's own error it would keep the button from being pressed again.
    onNoResponse: () => (dispatch) => {
      dispatch(setMadeFor(email));
      dispatch(notifyNoConnection());
    },
  });
};

/** Makes an account and signs in with it. When an earlier try may have made it, signing in comes first. */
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
 * Gives an account that a provider's sign-in has made a password of its own. Whoever comes back to this step
 * has one already, which the service then wants to hear.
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
    } else if ('refusal' in reply && !saysNothing(reply)) {
      dispatch(setError(reply.refusal));
    } else {
      dispatch(setPasswords([newPassword, ...passwords]));
      dispatch(notifyNoConnection());
    }
  };
