import { hasPassword } from '../kit/hasPassword';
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

/**
 * Sets a new password with the emailed code, without signing in. The code works only once: if it is refused, an earlier
 * try may have set the password, and only its response was lost.
 */
export const resetPassword = (fields: NewPassword, onSuccess?: () => void) =>
  resetPasswordSlice.send('auth/reset-password', fields, {
    onSuccess,
    hasHappened: (ask) => hasPassword(ask, fields.email, fields.password),
  });
