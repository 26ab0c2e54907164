import { Linking } from 'react-native';
import { isForOtherApp, isOwnLink, isWebAddress } from './addresses';

type Listener = (url: string) => void;

let listener: Listener | undefined;
/** A link that came before any screen listened, such as one from a notification that started the app. */
let waiting: string | undefined;

Linking.addEventListener('url', ({ url }) => {
  if (listener) listener(url);
  else waiting = url;
});

let isStart = true;

/** The link that opened the app. It is told once, so that a rebuilt screen doesn't follow it again. */
export async function initialUrl(): Promise<string | undefined> {
  const first = isStart ? await Linking.getInitialURL() : undefined;
  isStart = false;
  const url = waiting ?? first ?? undefined;
  waiting = undefined;
  return url;
}

/** Links that reach the running app. A second listener takes the first one's place. */
export function onUrl(next: Listener): () => void {
  listener = next;
  return () => {
    if (listener === next) listener = undefined;
  };
}

/**
 * Has the system open an address. Only web pages, the app's own links, mail, accounts for authenticator apps
 * and the app's page in the system settings ("app-settings:") are opened; anything else fails, wherever it
 * came from.
 */
export async function openUrl(url: string): Promise<void> {
  if (url === 'app-settings:') await Linking.openSettings();
  else if (isWebAddress(url) || isOwnLink(url) || isForOtherApp(url)) await Linking.openURL(url);
  else throw new Error(`Not opened: ${url}`);
}
