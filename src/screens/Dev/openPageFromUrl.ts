import { exposeOpenScreen } from './openScreen';

/** Returns false: only browsers have a URL that can name a page to open. */
export function openPageFromUrl(): boolean {
  exposeOpenScreen();
  return false;
}
