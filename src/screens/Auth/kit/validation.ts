/*
 * Checks what the user types into the account forms. The `is…` and `check…` functions answer yes
 * or no, while the `…Problem` functions return the first message to show, or undefined if the
 * input is fine.
 */
import { maskProfanity } from '@/platform/profanity';

/** A dot-separated name or a quoted text, an "@", and a domain with a dot. Allows letters of any script. */
export const emailRegex =
  /^(?:[^<>()[\].,;:\s@"]+(?:\.[^<>()[\].,;:\s@"]+)*|".+")@(?:[^<>()[\].,;:\s@"]+\.)+[^<>()[\].,;:\s@"]{2,}$/i;

/**
 * Without the `g` flag, `test` keeps no position between calls, so this shared object can be
 * reused.
 */
export const passwordRegex = /[0-9]/;

export const isBlank = (text: string | undefined) => !text?.trim();

/**
 * The text is tested untrimmed, so a space before the address makes it invalid.
 */
export const isValidEmail = (text?: string) => Boolean(text?.trim()) && emailRegex.test(text ?? '');

/** Five to sixteen characters, without profanity or asterisks. */
export const isValidUsername = (text: string) =>
  !isBlank(text) && !maskProfanity(text).includes('*') && text.length >= 5 && text.length <= 16;

export const checkPassword = (text: string) => !isBlank(text) && text.length > 6 && passwordRegex.test(text);

export const checkPasswordConfirm = (password: string, confirmation: string) =>
  password === confirmation && !isBlank(confirmation);

/**
 * The order decides the message: seven spaces are long enough, but are reported as blank and not
 * as lacking a number.
 */
export function newPasswordProblem(password: string, confirmation: string): string | undefined {
  if (isBlank(password)) return 'Password cannot be blank.';
  if (password.length <= 6) return 'Password should be more than 6 characters.';
  if (!passwordRegex.test(password)) return 'Password should contain at least 1 number.';
  if (password !== confirmation) return 'Your passwords do not match.';
  return undefined;
}

export function emailProblem(email: string): string | undefined {
  if (isBlank(email)) return 'Email cannot be blank.';
  if (!emailRegex.test(email)) return 'Invalid email address.';
  return undefined;
}
