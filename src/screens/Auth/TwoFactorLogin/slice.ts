import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { LoginResponse } from '@/data/records';
import type { ApiRequestPayload, AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { finishSignIn } from '../finishSignIn';

export interface TwoFactorLoginState extends ScreenSlice {
  validationMessage: string | null;
  /** Whether a backup code may have turned off the second factor, although its request failed. */
  isUnclear: boolean;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/TwoFactorLogin': TwoFactorLoginState;
  }
}

const start: TwoFactorLoginState = { ...initialState, validationMessage: null, isUnclear: false };

export const twoFactorLoginSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/twoFactorLogin',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: { SET_UNCLEAR: (state) => ({ ...state, isUnclear: true }) },
});

interface Credentials {
  email: string;
  password: string;
}

const { request, setError, actions } = twoFactorLoginSlice;

const signIn = (
  url: string,
  body: Credentials & { code?: string; backupCode?: string },
  callbacks: Pick<ApiRequestPayload, 'onError' | 'onNoResponse'> = {},
): AppAction =>
  request<LoginResponse>({
    method: 'POST',
    url,
    body: JSON.stringify({ ...body, device: platformName }),
    onSuccess: finishSignIn(),
    ...callbacks,
  });

export const request2FALogin = ({ email, password, code }: Credentials & { code: string }) =>
  signIn('auth/2fa/login', { email, password, code });

/**
 * Signs in with the backup code, which also turns off the second factor. The code works only once. If it is refused
 * after a lost response, it may have worked the first time, so the password alone may be enough now.
 */
export const requestBackupCodeLogin =
  ({ email, password, backupCode }: Credentials & { backupCode: string }): Thunk =>
  (dispatch, getState) => {
    const failUnclear = (reason: string) => {
      dispatch(actions.SET_UNCLEAR());
      return setError(reason);
    };
    dispatch(
      signIn(
        'auth/2fa/reset',
        { email, password, backupCode },
        {
          onError: ({ response, status }) => {
            if (status >= 500) return failUnclear(response);
            if (!getState().screens.auth.TwoFactorLogin.isUnclear) return setError(response);
            return signIn('auth/login', { email, password }, { onError: () => setError(response) });
          },
          onNoResponse: () => failUnclear(noResponseText()),
        },
      ),
    );
  };
