/*
 * On iOS, gives haptic feedback whenever a tab is selected; does nothing on other platforms.
 */
import { useEffect } from 'react';
import { Platform } from 'react-native';
import { onTabSelected } from '@/navigation/navigator';
import { impact } from '@/platform/haptics';

export function useTabHaptics(): void {
  useEffect(() => (Platform.OS === 'ios' ? onTabSelected(() => impact()) : undefined), []);
}
