import type { PayloadAction } from '@reduxjs/toolkit';
import { setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import type { OwnUser } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';

export interface SignupState extends ScreenSlice {
  emailChecking: boolean;
  usernameChecking: boolean;
  /** What was said of the text that was last asked about. */
  emailAvailable: boolean;
  usernameAvailable: boolean;
  /** What was last said against each field. */
  refusals: { email?: string; username?: string };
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
  refusals: {},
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
    SET_REFUSAL: (state, { payload }: PayloadAction<SignupState['refusals']>) => ({
      ...state,
      refusals: { ...state.refusals, ...payload },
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
const setRefusal = signupSlice.actions.SET_REFUSAL;

const CHECKS = {
  email: { setChecking: setEmailChecking, setAvailable: setEmailAvailable },
  username: { setChecking: setUsernameChecking, setAvailable: setUsernameAvailable },
};

type Field = keyof typeof CHECKS;

/** Shows what is wrong with a field, until a later text of it is free. */
export const refuse =
  (field: Field, reason: string): Thunk =>
  (dispatch) => {
    dispatch(setRefusal({ [field]: reason }));
    dispatch(setError(reason));
  };

/** The latest check of each field: answers may overtake each other, and one about an earlier text says nothing. */
const latest: { [Name in Field]?: object } = {};

const check =
  (field: Field, text: string): Thunk =>
  (dispatch, getState) => {
    const { setChecking, setAvailable } = CHECKS[field];
    const form = () => getState().screens.auth.OnboardingSignup;
    const own = {};
    latest[field] = own;
    const isOutdated = () => latest[field] !== own;
    dispatch(
      signupSlice.request({
        url: `auth/check-${field}/${encodeURIComponent(text)}`,
        onLoadStart: () => setChecking(true),
        onLoadEnd: () => (isOutdated() ? undefined : setChecking(false)),
        onSuccess: () => {
          if (isOutdated()) return undefined;
          // What was said against an earlier text holds no longer.
          if (form().error === form().refusals[field]) dispatch(setError());
          return setAvailable(true);
        },
        onError: ({ response }) => {
          if (isOutdated()) return undefined;
          dispatch(setAvailable(false));
          return refuse(field, response);
        },
        // As the form's own error it would keep the button from being pressed again.
        onNoResponse: () => (isOutdated() ? undefined : notifyNoConnection()),
      }),
    );
  };

export const checkEmail = (email: string) => check('email', email);
export const checkUsername = (username: string) => check('username', username);

interface UserInfo {
  username: string;
  /** Username of whoever brought the new user, or empty. */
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
    onError:
      ({ response }) =>
      (dispatch, getState) => {
        dispatch(setError(response));
        // Somebody may have taken it since its check: then the next free name puts the error away.
        if (username !== getState().auth.user?.username) dispatch(checkUsername(username));
      },
    onNoResponse: notifyNoConnection,
  });
