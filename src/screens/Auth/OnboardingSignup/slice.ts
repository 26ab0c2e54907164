import type { PayloadAction } from '@reduxjs/toolkit';
import { setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { OwnUser } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface SignupState extends ScreenSlice {
  emailChecking: boolean;
  usernameChecking: boolean;
  /** What the last answer said, whichever text it was for. */
  emailAvailable: boolean;
  usernameAvailable: boolean;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/OnboardingSignup': SignupState;
  }
}

const start: SignupState = {
  ...initialState,
  emailChecking: false,
  usernameChecking: false,
  emailAvailable: false,
  usernameAvailable: false,
};

export const signupSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/OnboardingSignup',
  initialState: start,
  showsError: true,
  loadingFalls: 'atOnce',
  reducers: {
    SET_EMAIL_CHECKING: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      emailChecking: payload,
    }),
    SET_USERNAME_CHECKING: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      usernameChecking: payload,
    }),
    SET_EMAIL_AVAILABLE: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      emailAvailable: payload,
    }),
    SET_USERNAME_AVAILABLE: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      usernameAvailable: payload,
    }),
  },
});

export const {
  SET_EMAIL_CHECKING: setEmailChecking,
  SET_USERNAME_CHECKING: setUsernameChecking,
  SET_EMAIL_AVAILABLE: setEmailAvailable,
  SET_USERNAME_AVAILABLE: setUsernameAvailable,
} = signupSlice.actions;
export const { setError } = signupSlice;

type SetFlag = (flag: boolean) => AppAction;

const check = (url: string, setChecking: SetFlag, setAvailable: SetFlag): AppAction =>
  signupSlice.request({
    url,
    onLoadStart: () => setChecking(true),
    onLoadEnd: () => setChecking(false),
    onSuccess: () => setAvailable(true),
    onError: (error) => (dispatch) => {
      dispatch(setAvailable(false));
      dispatch(setError(error.response));
    },
  });

export const checkEmail = (email: string) =>
  check(`auth/check-email/${encodeURIComponent(email)}`, setEmailChecking, setEmailAvailable);

export const checkUsername = (username: string) =>
  check(`auth/check-username/${encodeURIComponent(username)}`, setUsernameChecking, setUsernameAvailable);

interface UserInfo {
  username: string;
  /** User name of whoever brought the new user, or empty. */
  referral: string;
  onSuccess?: () => void;
}

/** Completes an account that a provider's sign-in has made. */
export const updateUserInfo = ({ username, referral, onSuccess }: UserInfo): AppAction =>
  signupSlice.request<OwnUser>({
    method: 'PATCH',
    url: 'user/info',
    body: JSON.stringify({ username, referral }),
    onSuccess: (user) => (dispatch) => {
      dispatch(setAuthUser({ user }));
      onSuccess?.();
    },
  });
