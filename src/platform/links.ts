import { Linking } from 'react-native';
import { isForOtherApp, isOwnLink, isWebAddress } from './addresses';

type Listener = (url: string) => void;

let listener: Listener | undefined;
/** A link that arrived while no screen was listening, for example from the notification that started the app. */
let pendingUrl: string | undefined;

Linking.addEventListener('url', ({ url }) => {
  if (listener) listener(url);
  else pendingUrl = url;
});

let isStart = true;

/**
 * Returns the link that opened the app, or a later one that arrived while no screen was listening. Returns each link
 * only once, so that a remounted screen doesn't follow it again.
 */
export async function initialUrl(): Promise<string | undefined> {
  const first = isStart ? await Linking.getInitialURL() : undefined;
  isStart = false;
  const url = pendingUrl ?? first ?? undefined;
  pendingUrl = undefined;
  return url;
}

export function setLinkListener(next: Listener): () => void {
  listener = next;
  return () => {
    if (listener === next) listener = undefined;
  };
}

/**
 * Opens web pages, the app's own links, `mailto:` and `otpauth:` links, and the phone's settings for this app
 * ("app-settings:"). Rejects anything else, because the URL may come from outside the app.
 */
export async function openUrl(url: string): Promise<void> {
  if (url === 'app-settings:') await Linking.openSettings();
  else if (isWebAddress(url) || isOwnLink(url) || isForOtherApp(url)) await Linking.openURL(url);
  else throw new Error(`Not opened: ${url}`);
}
