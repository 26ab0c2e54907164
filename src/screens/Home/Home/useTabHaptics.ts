import { useEffect } from 'react';
import { Platform } from 'react-native';
import { onTabSelected } from '@/navigation/navigator';
import { impact } from '@/platform/haptics';

/** On iPhones, vibrates when the user selects a tab. */
export function useTabHaptics(): void {
  useEffect(() => (Platform.OS === 'ios' ? onTabSelected(() => impact()) : undefined), []);
}
