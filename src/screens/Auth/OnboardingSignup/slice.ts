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
  /** Result of an earlier check. The user may have typed another address since. */
  emailAvailable: boolean;
  usernameAvailable: boolean;
  /** The last error about each field. Used to find out which field the form's `error` is about. */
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
  loadingEnds: 'atOnce',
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

/** Shows an error about a field. Changing that field clears the error. */
export const showFieldError =
  (field: Field, reason: string): Thunk =>
  (dispatch) => {
    dispatch(setRefusal({ [field]: reason }));
    dispatch(setError(reason));
  };

/** Call when the user changes a field. Clears the form's error, unless it is known to be about another field. */
export const clearErrorOf =
  (field: Field | 'referral'): Thunk =>
  (dispatch, getState) => {
    const { error, refusals } = getState().screens.auth.OnboardingSignup;
    const isOther = (name: Field) => name !== field && refusals[name] === error;
    if (!isOther('email') && !isOther('username')) dispatch(setError());
  };

/** The latest check of each field. Responses may arrive out of order, and those to earlier checks are ignored. */
const latest: { [Name in Field]?: object } = {};

const check =
  (field: Field, text: string): Thunk =>
  (dispatch, getState) => {
    const { setChecking, setAvailable } = CHECKS[field];
    const form = () => getState().screens.auth.OnboardingSignup;
    const thisCheck = {};
    latest[field] = thisCheck;
    const isOutdated = () => latest[field] !== thisCheck;
    dispatch(
      signupSlice.request({
        url: `auth/check-${field}/${encodeURIComponent(text)}`,
        onLoadStart: () => setChecking(true),
        onLoadEnd: () => (isOutdated() ? undefined : setChecking(false)),
        onSuccess: () => {
          if (isOutdated()) return undefined;
          // An earlier check's error may still show.
          if (form().error === form().refusals[field]) dispatch(setError());
          return setAvailable(true);
        },
        onError: ({ response }) => {
          if (isOutdated()) return undefined;
          dispatch(setAvailable(false));
          return showFieldError(field, response);
        },
        // Show a toast: an error in the form would disable the CONTINUE button.
        onNoResponse: () => (isOutdated() ? undefined : notifyNoConnection()),
      }),
    );
  };

export const checkEmail = (email: string) => check('email', email);
export const checkUsername = (username: string) => check('username', username);

interface UserInfo {
  username: string;
  /** Username of the user who referred this one, or empty. */
  referral: string;
  onSuccess?: () => void;
}

/** Completes an account that was created by signing in with a provider. */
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
        // The service doesn't say whether it refused the username or the referral. To find out, check the username
        // again.
        if (username !== getState().auth.user?.username) dispatch(checkUsername(username));
      },
    onNoResponse: notifyNoConnection,
  });
