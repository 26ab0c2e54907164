/*
 * Opens a URL and logs a failure, so callers needn't wait or catch.
 */
import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';

/** In the system's browser. */
export function openPage(url: string): void {
  openUrl(url).catch((error) => logError('An error occurred', error));
}
