import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Makes screen readers on iPhones announce a text that has just appeared. Other platforms use live regions for that, so
 * the view that shows the text must also set `accessibilityLiveRegion`.
 */
export function useAnnouncement(text: string | null | undefined): void {
  useEffect(() => {
    if (!text || Platform.OS !== 'ios') return;
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
