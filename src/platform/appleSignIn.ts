import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { Platform } from 'react-native';

/** Apple offers it on its own phones only. */
export const hasAppleSignIn = Platform.OS === 'ios';

/** What Apple tells of a user who signed in. */
export interface AppleCredential {
  authorizationCode: string | null;
  /** Told at the very first sign-in only, and only if the user shares it. */
  givenName: string | null;
  familyName: string | null;
  /** Apple's guess whether a person is behind it. */
  realUserStatus: number;
}

/** Shows Apple's dialog. Fails when the user cancels or when Apple doesn't vouch for the user. */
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
