import { Platform } from 'react-native';
import { hasHomeIndicator } from '@/platform/device';

/** Returns the height of the top bar, and how much of it is covered by the phone's status bar. */
export function barHeight(insetTop: number): { height: number; statusBar: number } {
  if (Platform.OS !== 'ios') return { height: 60 + insetTop, statusBar: insetTop };
  const statusBar = Math.max(insetTop, hasHomeIndicator ? 54 : 20);
  return { height: 50 + statusBar, statusBar };
}
