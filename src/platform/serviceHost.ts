import Constants from 'expo-constants';

/** The machine that served this code, so that a phone on the same network finds the local service too. */
export function serviceHost(): string {
  const served = Constants.expoConfig?.hostUri?.split('/')[0];
  return served?.replace(/:\d+$/, '') || 'localhost';
}
