import { isForOtherApp, isOwnLink, isWebAddress } from './addresses';

type Listener = (url: string) => void;

let listener: Listener | undefined;
/** `?link=nuvra://…` behind the page's address stands for the link that opened the app. */
let waiting = new URLSearchParams(window.location.search).get('link') ?? undefined;

function follow(url: string): void {
  if (listener) listener(url);
  else waiting = url;
}

/** A page of our own around this one may hand a link to the running app. */
window.addEventListener('message', ({ origin, data }: MessageEvent<unknown>) => {
  if (origin === window.location.origin && typeof data === 'string' && isOwnLink(data)) follow(data);
});

export async function initialUrl(): Promise<string | undefined> {
  const url = waiting;
  waiting = undefined;
  return url;
}

export function onUrl(next: Listener): () => void {
  listener = next;
  return () => {
    if (listener === next) listener = undefined;
  };
}

/** As on phones; the app's own links stay in this page, and a browser has no app settings to show. */
export async function openUrl(url: string): Promise<void> {
  if (isOwnLink(url)) follow(url);
  else if (isWebAddress(url)) window.open(url, '_blank', 'noopener');
  else if (isForOtherApp(url)) window.location.assign(url);
  else if (url !== 'app-settings:') throw new Error(`Not opened: ${url}`);
}
