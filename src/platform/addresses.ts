const OWN_SCHEME = 'nuvra';

export const isOwnLink = (url: string) => url.toLowerCase().startsWith(`${OWN_SCHEME}://`);

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

/** Mail, and accounts for authenticator apps. */
export const isForOtherApp = (url: string) => /^(mailto|otpauth):/i.test(url);

/** Scheme, host and port of a web address; empty for anything else. */
export const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase() ?? '';
