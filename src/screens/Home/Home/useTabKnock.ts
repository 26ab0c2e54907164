import { useEffect } from 'react';
import { Platform } from 'react-native';
import { onTabSelected } from '@/navigation/navigator';
import { impact } from '@/platform/haptics';

/** On iOS every selected tab can be felt. */
export function useTabKnock(): void {
  useEffect(() => (Platform.OS === 'ios' ? onTabSelected(() => impact()) : undefined), []);
}
