import { Image } from 'expo-image';
import { useEffect, useSyncExternalStore } from 'react';

let waiting: string[] = [];
let underWay: string | undefined;
/** Those that have come, and those that have failed: their tiles say so, or try once more. */
const settled = new Set<string>();
const listeners = new Set<() => void>();

/** One at a time: on a slow connection a second one would only hold up what is needed next. */
function fetchNext(): void {
  if (underWay) return;
  underWay = waiting.shift();
  if (!underWay) return;
  const address = underWay;
  const settle = () => {
    if (underWay === address) underWay = undefined;
    settled.add(address);
    for (const tell of listeners) tell();
    fetchNext();
  };
  Image.prefetch(address).then(settle, settle);
}

/** Fetches pictures in this order. Nothing waits any longer for what was asked for before. */
export function prefetchImages(addresses: readonly (string | undefined)[]): void {
  const asked = addresses.filter((address) => address !== undefined);
  if (underWay && !asked.includes(underWay)) underWay = undefined;
  waiting = [...new Set(asked)].filter((address) => !settled.has(address) && address !== underWay);
  fetchNext();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether a picture has come or failed, or there is none to wait for. */
export const useIsSettled = (address: string | undefined): boolean =>
  useSyncExternalStore(subscribe, () => address === undefined || settled.has(address));

/** The same for one that nobody else fetches. */
export function usePrefetchedImage(address: string | undefined): boolean {
  useEffect(() => prefetchImages([address]), [address]);
  return useIsSettled(address);
}
