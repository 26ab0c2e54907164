import { logInfo } from './log';

/**
 * If the settings name Google's services file for the platform, Metro replaces this module with
 * `analytics.firebase.ts`. Otherwise, events are only logged.
 */
export const analytics = {
  send(name: string, parameters?: Record<string, unknown>): void {
    logInfo('Event', name, parameters ?? '');
  },
};
