import { SITE_URL } from './config';
import { openUrl } from './links';
import { logError } from './log';

/** Leads out of the app. Nobody waits for it, so a failure is only logged. */
export function openWebPage(url: string): void {
  openUrl(url).catch((error) => logError('The page was not opened', error));
}

export const showPrivacyPolicy = () => openWebPage(`${SITE_URL}/privacy-policy`);
export const showTermsAndConditions = () => openWebPage(`${SITE_URL}/terms-and-conditions`);
