/**
 * Placeholder for the service's own host in the URLs of its files and pages. `withHost` fills in the real one when a
 * response or live event is sent, because phones, emulators and browsers reach the service under different names.
 */
const OWN_HOST = 'https://this-service.invalid';

/** `path` is a path on the CDN, such as '/assets/flags/de.png'. */
export const cdnAddress = (path: string) => `${OWN_HOST}/cdn${path}`;

export const webAddress = (path: string) => `${OWN_HOST}${path}`;

export const withHost = (text: string, origin: string) => text.replaceAll(OWN_HOST, origin);
