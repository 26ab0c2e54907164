import { Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

type PlatformName = 'ios' | 'android';

/** The platform as reported to the service, which knows only these two. Browsers count as Android. */
export const platformName: PlatformName = Platform.OS === 'ios' ? 'ios' : 'android';

/** Whether this is an iPhone without a home button. Its bottom edge is reserved for the system's swipe gesture. */
export const hasHomeIndicator = Platform.OS === 'ios' && (initialWindowMetrics?.insets.bottom ?? 0) > 0;
