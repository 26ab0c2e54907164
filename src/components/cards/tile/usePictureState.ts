import { useEffect, useState } from 'react';
import { onServiceReturn } from '@/network/serviceReturn';

/** Pictures that have been on the screen: they come from the cache at once. */
const seen = new Set<string>();

export const hasBeenSeen = (address: string | undefined): boolean =>
  address !== undefined && seen.has(address);

/**
 * Whether a picture can be had. An address that is missing has failed from the start; a picture that failed is
 * asked for again when the service is back. That it has come changes nothing here: a list that flies by would
 * otherwise draw every tile twice.
 */
export function usePictureState(address: string | undefined) {
  const [failed, setFailed] = useState<string>();
  // A list hands its views on to other cards: how the former one's picture ended means nothing to the next.
  if (failed && failed !== address) setFailed(undefined);

  const hasFailed = !address || failed === address;
  useEffect(() => (hasFailed ? onServiceReturn(() => setFailed(undefined)) : undefined), [hasFailed]);
  return {
    hasFailed,
    onLoad: () => void (address && seen.add(address)),
    onError: () => setFailed(address),
  };
}

/** Whether a picture is on the screen, for what is written on it. */
export function useIsThere(address: string | undefined) {
  const [loaded, setLoaded] = useState<string>();
  return { isThere: loaded === address || hasBeenSeen(address), onLoad: () => setLoaded(address) };
}
