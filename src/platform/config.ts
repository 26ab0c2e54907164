import Constants from 'expo-constants';
import { serviceHost } from './serviceHost';

/** The settings from `.env`, passed on by `app.config.ts`. */
const settings: Record<string, unknown> = Constants.expoConfig?.extra ?? {};

function setting(name: string): string | undefined {
  const value = settings[name];
  return typeof value === 'string' && value !== '' ? value : undefined;
}

const withSlash = (url: string) => (url.endsWith('/') ? url : `${url}/`);
const withoutSlash = (url: string) => url.replace(/\/+$/, '');

/** URL of the local service. End-to-end tests and benchmarks set this global variable before the app's code runs. */
const { NUVRA_SERVICE } = globalThis as { NUVRA_SERVICE?: string };

export const isForDevelopers = __DEV__ || NUVRA_SERVICE !== undefined;

/** By default, the local service is on the machine that served this code. */
const LOCAL_SERVICE_URL =
  NUVRA_SERVICE ?? `http://${serviceHost()}:${setting('NUVRA_SERVICE_PORT') ?? '4000'}`;

export const APP_VERSION = Constants.expoConfig?.version ?? '';

export const API_BASE_URL = withSlash(setting('NUVRA_API_URL') ?? `${LOCAL_SERVICE_URL}/api/v1/`);
export const API_UPLOAD_URL = withSlash(setting('NUVRA_UPLOAD_URL') ?? API_BASE_URL);
export const CDN_URL = withoutSlash(setting('NUVRA_CDN_URL') ?? `${LOCAL_SERVICE_URL}/cdn`);

export const WEB_URL = withoutSlash(setting('NUVRA_WEB_URL') ?? LOCAL_SERVICE_URL);
export const WEB_STAGING_URL = withoutSlash(setting('NUVRA_WEB_STAGING_URL') ?? WEB_URL);
/** The company's website, with the legal pages. */
export const SITE_URL = withoutSlash(setting('NUVRA_SITE_URL') ?? WEB_URL);
/** Scheme and host of the staging API, if there is one. */
export const API_STAGING_URL = setting('NUVRA_API_STAGING_URL');

export const WEB_SHOP_URL = setting('NUVRA_WEB_SHOP_URL') ?? `${WEB_URL}/shop`;
export const BLOCK_EXPLORER_URL = withoutSlash(
  setting('NUVRA_BLOCK_EXPLORER_URL') ?? `${WEB_URL}/block-explorer`,
);
/** Website with the match replay that the tutorial shows. */
export const REPLAY_URL = withoutSlash(setting('NUVRA_REPLAY_URL') ?? WEB_URL);
export const SOCIAL_URL = setting('NUVRA_SOCIAL_URL') ?? `${WEB_URL}/social`;
export const CHAT_INVITE_URL = setting('NUVRA_CHAT_INVITE_URL') ?? `${WEB_URL}/chat-invite`;

/** On phones, the captcha page runs as if it came from this URL, because hCaptcha checks the host. */
export const CAPTCHA_PAGE_URL = setting('NUVRA_CAPTCHA_PAGE_URL') ?? WEB_URL;
export const CAPTCHA_SITE_KEY = setting('NUVRA_CAPTCHA_SITE_KEY');
/** Without a site key, the local service simulates hCaptcha. */
export const CAPTCHA_SCRIPT_URL = CAPTCHA_SITE_KEY
  ? 'https://js.hcaptcha.com/1/api.js'
  : `${LOCAL_SERVICE_URL}/captcha.js`;

/** The real-time database with the chat rooms. If it isn't set, the API provides them. */
export const CHAT_DATABASE_URL = setting('NUVRA_CHAT_DATABASE_URL')?.replace(/\/+$/, '');

/** Where crash reports are sent. If it isn't set, errors are only logged. */
export const CRASH_REPORTS_DSN = setting('NUVRA_CRASH_REPORTS_DSN');

/** Names of the update channels. A platform without one gets no updates. */
export const UPDATE_KEYS = {
  android: setting('NUVRA_UPDATE_KEY_ANDROID'),
  ios: setting('NUVRA_UPDATE_KEY_IOS'),
};
