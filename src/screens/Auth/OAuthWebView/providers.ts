import type { AppAction } from '@/network/types';
import { API_BASE_URL, WEB_STAGING_URL, WEB_URL } from '@/platform/config';
import { t } from '@/translations/t';
import { createProvider, type Grant, type OAuthViewState } from './createProvider';

declare module '@/core/state' {
  interface ScreenStates {
    'auth/TwitchWebView': OAuthViewState;
    'auth/ZuqWebView': OAuthViewState;
  }
}

export const {
  slice: twitchWebViewSlice,
  login: loginOAuthTwitch,
  link: linkTwitchAccount,
  loginFailed: twitchFailed,
} = createProvider('twitch', 'TwitchWebView', {
  linked: () => t('notification_twitchLinked', 'Twitch account linked'),
  linkedSubtitle: () =>
    t('notification_successfullyLinkedTwitchAccount', 'You have successfully linked your Twitch account!'),
  linkFailed: () => t('notification_failedLinkTwitch', 'Failed to link Twitch account'),
  loginFailed: () => t('notification_failedToLoginTwitch', 'Failed to log in with Twitch'),
});

export const {
  slice: zuqWebViewSlice,
  login: loginOAuthZuq,
  link: linkZuqAccount,
  loginFailed: zuqFailed,
  linkFailed: zuqLinkFailed,
} = createProvider('zuq', 'ZuqWebView', {
  linked: () => t('notification_zuqLinked', 'Zuq ID linked'),
  linkedSubtitle: () =>
    t('notification_successfullyLinkedZuqId', 'You have successfully linked your Zuq ID!'),
  linkFailed: () => t('notification_failedLinkZuq', 'Failed to link Zuq ID'),
  loginFailed: () => t('notification_failedToLoginZuq', 'Failed to log in with Zuq ID'),
});

export interface Provider {
  /** The URL that the provider's page redirects to after signing in, without its query. */
  redirectUrl: string;
  /**
   * Reads the code from the query of the redirect URL. `state` is only needed for Twitch: Zuq's query contains it.
   * Returns undefined if the query is incomplete.
   */
  readGrant: (query: string, state: string | undefined) => Grant | undefined;
  login: (request: Parameters<typeof loginOAuthTwitch>[0]) => AppAction;
  link: (request: Parameters<typeof linkTwitchAccount>[0]) => AppAction;
  /** Title of an error toast. */
  loginFailed: () => string;
}

/** The code is the value of the first parameter, whatever its name. It is sent as it is, without decoding it. */
const readTwitchGrant: Provider['readGrant'] = (query, state) => {
  const code = /^[^&=]*=([^&]*)/.exec(query)?.[1];
  return code === undefined ? undefined : { code, state };
};

const readZuqGrant: Provider['readGrant'] = (query) => {
  const parameters = new URLSearchParams(query);
  const code = parameters.get('code');
  const state = parameters.get('state');
  return code && state ? { code, state } : undefined;
};

const isStaging = API_BASE_URL.includes('staging');

export const PROVIDERS = {
  twitch: {
    redirectUrl: `${WEB_URL}/auth/twitch`,
    readGrant: readTwitchGrant,
    login: loginOAuthTwitch,
    link: linkTwitchAccount,
    loginFailed: twitchFailed,
  },
  zuq: {
    redirectUrl: `${isStaging ? WEB_STAGING_URL : WEB_URL}/auth/zuq`,
    readGrant: readZuqGrant,
    login: loginOAuthZuq,
    link: linkZuqAccount,
    loginFailed: zuqFailed,
  },
} satisfies Record<string, Provider>;
