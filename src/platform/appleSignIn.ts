import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { Platform } from 'react-native';

export const hasAppleSignIn = Platform.OS === 'ios';

export interface AppleCredential {
  authorizationCode: string | null;
  /** Apple sends names only at the very first sign-in, and only if the user shares them. */
  givenName: string | null;
  familyName: string | null;
  /** Apple's estimate of whether the user is a real person. */
  realUserStatus: number;
}

/** Rejects if the user cancels, or if Apple doesn't confirm the user. */
export async function signInWithApple(): Promise<AppleCredential> {
  const credential = await signInAsync({
    requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
  });
  const state = await getCredentialStateAsync(credential.user);
  if (state !== AppleAuthenticationCredentialState.AUTHORIZED) throw new Error('Not authorized by Apple');
  return {
    authorizationCode: credential.authorizationCode,
    givenName: credential.fullName?.givenName || null,
    familyName: credential.fullName?.familyName || null,
    realUserStatus: credential.realUserStatus,
  };
}
