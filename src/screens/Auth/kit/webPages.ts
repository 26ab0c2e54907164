/*
 * Makes press handlers that open a page of the web site and log a failure.
 */
import { WEB_URL } from '@/platform/config';
import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';

/**
 * The first call only fixes the path; the page opens when the returned function runs.
 */
const open = (path: string) => () => {
  openUrl(WEB_URL + path).catch((error) => logError('The page was not opened', error));
};

/** In the phone's browser. */
export const showPrivacyPolicy = open('/privacy-policy');
export const showTermsAndConditions = open('/terms-and-conditions');
