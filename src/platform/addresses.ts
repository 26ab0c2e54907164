const OWN_SCHEME = 'nuvra';

export const isOwnLink = (url: string) => url.toLowerCase().startsWith(`${OWN_SCHEME}://`);

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

/** Whether another app opens the link: an email app, or an authenticator app that adds an account. */
export const isForOtherApp = (url: string) => /^(mailto|otpauth):/i.test(url);

/** Scheme, host and port of a web URL; empty for any other link. */
export const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase() ?? '';
