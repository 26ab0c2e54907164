import { isForOtherApp, isOwnLink, isWebAddress } from './addresses';

type Listener = (url: string) => void;

let listener: Listener | undefined;
/** In browsers, add `?link=nuvra://…` to the page's URL to start the app with a link. */
let pendingUrl = new URLSearchParams(window.location.search).get('link') ?? undefined;

function follow(url: string): void {
  if (listener) listener(url);
  else pendingUrl = url;
}

// Follows links in messages from the same origin. End-to-end tests send them.
window.addEventListener('message', ({ origin, data }: MessageEvent<unknown>) => {
  if (origin === window.location.origin && typeof data === 'string' && isOwnLink(data)) follow(data);
});

export async function initialUrl(): Promise<string | undefined> {
  const url = pendingUrl;
  pendingUrl = undefined;
  return url;
}

export function setLinkListener(next: Listener): () => void {
  listener = next;
  return () => {
    if (listener === next) listener = undefined;
  };
}

/** Allows the same URLs as on phones. The app's own links stay in this page, and "app-settings:" does nothing. */
export async function openUrl(url: string): Promise<void> {
  if (isOwnLink(url)) follow(url);
  else if (isWebAddress(url)) window.open(url, '_blank', 'noopener');
  else if (isForOtherApp(url)) window.location.assign(url);
  else if (url !== 'app-settings:') throw new Error(`Not opened: ${url}`);
}
