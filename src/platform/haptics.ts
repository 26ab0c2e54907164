import { impactAsync } from 'expo-haptics';

/** A short knock under the finger. A phone that can't does nothing. */
export function impact(): void {
  impactAsync().catch(() => undefined);
}
