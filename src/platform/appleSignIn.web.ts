import type { AppleCredential } from './appleSignIn';
import { isForDevelopers } from './config';

/** In development and tests the browser has a stand-in, so that the roads behind it can be walked. */
export const hasAppleSignIn = isForDevelopers;

/** A new person every time. */
export async function signInWithApple(): Promise<AppleCredential> {
  return {
    authorizationCode: `browser-${Date.now()}`,
    givenName: 'Robin',
    familyName: 'Vale',
    realUserStatus: 2,
  };
}
