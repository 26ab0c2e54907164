/*
 * Holds the login form's state and builds its sign-in request. `requestLogin` posts the
 * credentials through the slice, hands a success to `finishSignIn`, and sends a refusal either to
 * the form's `validationMessage` or to the caller's handlers.
 */
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { LoginResponse } from '@/data/records';
import type { AppAction } from '@/network/types';
import { platformName } from '@/platform/device';
import { finishSignIn } from '../finishSignIn';

export interface LoginState extends ScreenSlice {
  validationMessage: string | null;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/Login': LoginState;
  }
}

const start: LoginState = { ...initialState, validationMessage: null };

export const loginSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/login',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: {},
});

const { setError } = loginSlice;

interface Login {
  email: string;
  password: string;
  /** Called after signing in. By default, the app opens. */
  handleSuccess?: (response: LoginResponse) => void;
  /** Called if the account needs a second factor. */
  handleError?: () => void;
  /** `onRefused` and `onNoResponse` are called instead of showing an error in the login form. */
  onRefused?: () => AppAction;
  onNoResponse?: () => AppAction;
}

export const requestLogin = ({
  email,
  password,
  handleSuccess,
  handleError,
  onRefused,
  ...callbacks
}: Login): AppAction =>
  loginSlice.request<LoginResponse>({
    method: 'POST',
    url: 'auth/login',
    body: JSON.stringify({ email, password, device: platformName }),
    onSuccess: finishSignIn(handleSuccess),
    // The order decides who handles a refusal. `onRefused` takes all of them, even `2fa_invalid`,
    // so `handleError` isn't called if both are given. Without `onRefused`, `2fa_invalid` calls
    // `handleError` and returns no action, which keeps it out of the form; other codes set the
    // error there.
    onError: (error) => {
      if (onRefused) return onRefused();
      if (error.errorCode !== '2fa_invalid') return setError(error.response);
      handleError?.();
      return undefined;
    },
    ...callbacks,
  });
