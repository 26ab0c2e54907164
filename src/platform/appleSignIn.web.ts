import type { AppleCredential } from './appleSignIn';
import { isForDevelopers } from './config';
import { deviceStorage } from './storage';

/** In development and tests the browser has a stand-in, so that the roads behind it can be walked. */
export const hasAppleSignIn = isForDevelopers;

const PERSON = 'apple:person';

/** The same person each time in the same browser, as on a phone: signing in again leads to the same account. */
export async function signInWithApple(): Promise<AppleCredential> {
  const authorizationCode = (await deviceStorage.getItem(PERSON)) ?? `browser-${Date.now()}`;
  await deviceStorage.setItem(PERSON, authorizationCode);
  return { authorizationCode, givenName: 'Robin', familyName: 'Vale', realUserStatus: 2 };
}
