import { useState } from 'react';

/** Pictures that have been on the screen. They come from the cache at once, so nothing has to cover their tiles. */
const seen = new Set<string>();

/** Follows one picture's way onto the screen. An address that is missing has failed from the start. */
export function usePictureState(address: string | undefined) {
  // Kept with its address: a list hands its views on to other cards.
  const [end, setEnd] = useState<{ address?: string; isFailure: boolean }>();
  const isOver = !address || seen.has(address) || end?.address === address;
  return {
    isLoading: !isOver,
    hasFailed: !address || (end?.address === address && end.isFailure),
    /** A picture has been here before, this one or another. */
    wasLoaded: isOver || end !== undefined,
    events: {
      onLoad: () => {
        if (address) seen.add(address);
        if (!isOver) setEnd({ address, isFailure: false });
      },
      onError: () => setEnd({ address, isFailure: true }),
    },
  };
}
