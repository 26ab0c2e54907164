/*
 * Sends events to Firebase with the same interface as `analytics.ts`; a failed event is logged and
 * never interrupts the caller.
 */
import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import type { analytics as logged } from './analytics';
import { logError } from './log';

export const analytics: typeof logged = {
  send(name, parameters) {
    try {
      logEvent(getAnalytics(), name, parameters);
    } catch (error) {
      // Firebase rejects some event names.
      logError('Event not sent', name, error);
    }
  },
};
