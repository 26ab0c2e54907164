import { useState } from 'react';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';

/** Pictures that have been on the screen: they come from the cache at once. */
const seen = new Set<string>();

export const hasBeenSeen = (address: string | undefined): boolean =>
  address !== undefined && seen.has(address);

/**
 * Follows one picture's way onto the screen. An address that is missing has failed from the start; a picture that
 * failed is asked for again when the service is back. With `tellsArrival` the view is drawn anew when the picture
 * has come: in a list that scrolls fast that is only for tiles with something written on the picture.
 */
export function useImageState(address: string | undefined, tellsArrival: boolean) {
  const [end, setEnd] = useState<{ address?: string; isFailure: boolean }>();
  // A list hands its views on to other cards: how the former one's picture ended means nothing to the next.
  if (end && end.address !== address) setEnd(undefined);

  const hasFailed = !address || end?.isFailure === true;
  useRetryOnRecovery(hasFailed, () => setEnd(undefined));
  const isThere = !hasFailed && (end !== undefined || hasBeenSeen(address));
  return {
    isThere,
    hasFailed,
    onLoad: () => {
      if (address) seen.add(address);
      if (tellsArrival && !isThere) setEnd({ address, isFailure: false });
    },
    onError: () => setEnd({ address, isFailure: true }),
  };
}
