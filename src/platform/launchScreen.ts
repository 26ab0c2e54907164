import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** Call when the app starts. */
export function keepLaunchScreen(): void {
  preventAutoHideAsync().catch(() => undefined);
}

/** Safe to call repeatedly: the splash screen does so each time it is shown. */
export function hideLaunchScreen(): void {
  hideAsync().catch(() => undefined);
}
