import { logInfo } from './log';

/**
 * The usage events' way out. Firebase Analytics needs the account's own files in the native projects;
 * until they are there, `send` writes to the log.
 */
export const analytics = {
  send(name: string, parameters?: Record<string, unknown>): void {
    logInfo('Event', name, parameters ?? '');
  },
};
