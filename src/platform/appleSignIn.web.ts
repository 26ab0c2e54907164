import type { AppleCredential } from './appleSignIn';
import { isForDevelopers } from './config';
import { deviceStorage } from './storage';

/** Browsers simulate Apple's sign-in during development and tests, so that everything after it can be tried. */
export const hasAppleSignIn = isForDevelopers;

const PERSON = 'apple:person';

/** Signs in the same person each time, as a phone does, so that users get back into their account. */
export async function signInWithApple(): Promise<AppleCredential> {
  const authorizationCode = (await deviceStorage.getItem(PERSON)) ?? `browser-${Date.now()}`;
  await deviceStorage.setItem(PERSON, authorizationCode);
  return { authorizationCode, givenName: 'Robin', familyName: 'Vale', realUserStatus: 2 };
}
