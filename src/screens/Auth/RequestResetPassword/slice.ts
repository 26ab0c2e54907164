/*
 * Holds the state of the first reset step and sends its request. Without a `hasHappened` check, a
 * lost response ends as an error.
 */
import { createResetSlice, type ResetState } from '../ResetPassword/createResetSlice';

declare module '@/core/state' {
  interface ScreenStates {
    'auth/RequestResetPassword': ResetState;
  }
}

export const requestResetPasswordSlice = createResetSlice('RequestResetPassword');

/** Sends a code to the email address. */
export const sendResetPassword = (email: string, onSuccess: () => void) =>
  requestResetPasswordSlice.send('auth/send-reset-password', { email }, { onSuccess });
