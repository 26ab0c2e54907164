import { Platform } from 'react-native';
import { hasHomeIndicator } from '@/platform/device';

/** The bar's height, and how much of it belongs to the clock and signs at the top of the phone. */
export function barHeight(insetTop: number): { height: number; free: number } {
  if (Platform.OS !== 'ios') return { height: 60 + insetTop, free: insetTop };
  const free = Math.max(insetTop, hasHomeIndicator ? 54 : 20);
  return { height: 50 + free, free };
}
