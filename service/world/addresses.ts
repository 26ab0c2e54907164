/**
 * Records hold whole addresses of the service's own files and pages in this form; the real host goes in
 * when they are sent, because a phone, an emulator and the browser each reach the service by another name.
 */
const OWN_HOST = 'https://this-service.invalid';

/** The whole address of a picture or file, `path` as on the picture host: '/assets/flags/de.png'. */
export const cdnAddress = (path: string) => `${OWN_HOST}/cdn${path}`;

/** The whole address of a web page: '/terms-and-conditions'. */
export const webAddress = (path: string) => `${OWN_HOST}${path}`;

export const withHost = (text: string, origin: string) => text.replaceAll(OWN_HOST, origin);
