import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { LoginResponse } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import type { AppAction } from '@/network/types';
import { platformName } from '@/platform/device';
import { finishSignIn } from '../finishSignIn';

export interface TwoFactorLoginState extends ScreenSlice {
  validationMessage: string | null;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/TwoFactorLogin': TwoFactorLoginState;
  }
}

const start: TwoFactorLoginState = { ...initialState, validationMessage: null };

export const twoFactorLoginSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/twoFactorLogin',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: {},
});

interface Credentials {
  email: string;
  password: string;
}

const signIn = (
  url: string,
  body: Credentials & { code?: string; backupCode?: string },
  onError?: (error: ApiError) => AppAction,
): AppAction =>
  twoFactorLoginSlice.request<LoginResponse>({
    method: 'POST',
    url,
    body: JSON.stringify({ ...body, device: platformName }),
    onSuccess: finishSignIn(),
    ...(onError && { onError }),
  });

export const request2FALogin = ({ email, password, code }: Credentials & { code: string }) =>
  signIn('auth/2fa/login', { email, password, code });

/**
 * Also turns the second factor off. A code that is refused may have done so before, when only the answer was
 * lost: then the password alone signs in.
 */
export const requestBackupCodeLogin = ({
  email,
  password,
  backupCode,
}: Credentials & { backupCode: string }) =>
  signIn('auth/2fa/reset', { email, password, backupCode }, ({ response }) =>
    signIn('auth/login', { email, password }, () => twoFactorLoginSlice.setError(response)),
  );
