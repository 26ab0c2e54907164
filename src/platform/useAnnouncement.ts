import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/**
 * Has a screen reader say what has come without being looked for. iPhones know no live regions; elsewhere the view
 * that shows the text must be one.
 */
export function useAnnouncement(text: string | null | undefined): void {
  useEffect(() => {
    if (!text || Platform.OS !== 'ios') return;
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
}
