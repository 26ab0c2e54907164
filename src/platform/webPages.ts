import { SITE_URL } from './config';
import { openUrl } from './links';
import { logError } from './log';

export function openWebPage(url: string): void {
  openUrl(url).catch((error) => logError('The page was not opened', error));
}

export const showPrivacyPolicy = () => openWebPage(`${SITE_URL}/privacy-policy`);
export const showTermsAndConditions = () => openWebPage(`${SITE_URL}/terms-and-conditions`);
