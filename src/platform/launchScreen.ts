import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the phone's launch screen until the app's first screen is ready. Called by the entry. */
export function keepLaunchScreen(): void {
  preventAutoHideAsync().catch(() => undefined);
}

/** Safe to call again: the first screen of the app comes back after every sign-in. */
export function hideLaunchScreen(): void {
  hideAsync().catch(() => undefined);
}
