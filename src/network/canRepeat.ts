/**
 * Whether a request may be sent twice. That is safe if it changes nothing on the service, or only renews the session's
 * token: refresh tokens stay valid after use. `oauth/url` is a GET request, but starts a sign-in with another provider.
 */
export const canRepeat = ({ method = 'GET', url }: { method?: string; url: string }): boolean =>
  method === 'GET' ? url !== 'oauth/url' : url === 'auth/refresh-jwt';
