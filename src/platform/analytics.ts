import { logInfo } from './log';

/**
 * The usage events' way out. Where the settings name Google's file for the platform, `analytics.firebase.ts` takes
 * this module's place; elsewhere `send` writes to the log.
 */
export const analytics = {
  send(name: string, parameters?: Record<string, unknown>): void {
    logInfo('Event', name, parameters ?? '');
  },
};
