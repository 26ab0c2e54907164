import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

type PlatformName = 'ios' | 'android';

/** What the service is told. It knows two platforms only, so the browser passes for an Android phone. */
export const platformName: PlatformName = Platform.OS === 'ios' ? 'ios' : 'android';

/** An iPhone without a home button: its lower edge belongs to the system's swipe. */
export const hasHomeIndicator = Platform.OS === 'ios' && (initialWindowMetrics?.insets.bottom ?? 0) > 0;
