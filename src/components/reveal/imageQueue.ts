import { Image } from 'expo-image';
import { useEffect, useSyncExternalStore } from 'react';

let queue: string[] = [];
let loading: string | undefined;
/** URLs of images that have loaded or failed. Failed ones aren't retried here: that is up to their tiles. */
const settled = new Set<string>();
const listeners = new Set<() => void>();

/** Loads needed images one by one: on a slow connection, a second one would delay the first. */
function fetchNext(): void {
  if (loading) return;
  loading = queue.shift();
  if (!loading) return;
  const url = loading;
  const settle = () => {
    if (loading === url) loading = undefined;
    settled.add(url);
    for (const listener of listeners) listener();
    fetchNext();
  };
  Image.prefetch(url).then(settle, settle);
}

/** Loads images in this order. Drops images of earlier calls that are still waiting. */
export function prefetchImages(urls: readonly (string | undefined)[]): void {
  const wanted = urls.filter((url) => url !== undefined);
  if (loading && !wanted.includes(loading)) loading = undefined;
  queue = [...new Set(wanted)].filter((url) => !settled.has(url) && url !== loading);
  fetchNext();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Returns whether an image has loaded or failed. Also true without a URL. */
export const useIsSettled = (url: string | undefined): boolean =>
  useSyncExternalStore(subscribe, () => url === undefined || settled.has(url));

export function usePrefetchedImage(url: string | undefined): boolean {
  useEffect(() => prefetchImages([url]), [url]);
  return useIsSettled(url);
}
