import { createResetSlice, type ResetState } from './createResetSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'auth/ResetPassword': ResetState;
  }
}

export const resetPasswordSlice = createResetSlice('ResetPassword');

interface NewPassword {
  email: string;
  code: string;
  password: string;
  password2: string;
}

/** Sets a new password with the mailed code; signs nobody in. */
export const resetPassword = ({ email, code, password, password2 }: NewPassword, onSuccess?: () => void) =>
  resetPasswordSlice.send('auth/reset-password', { email, code, password, password2 }, onSuccess);
