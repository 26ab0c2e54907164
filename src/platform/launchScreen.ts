import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** Keeps the phone's launch screen visible until `hideLaunchScreen` is called. Call it when the app starts. */
export function keepLaunchScreen(): void {
  preventAutoHideAsync().catch(() => undefined);
}

/** Safe to call repeatedly: the splash screen does so each time it is shown, which is also after every sign-in. */
export function hideLaunchScreen(): void {
  hideAsync().catch(() => undefined);
}
