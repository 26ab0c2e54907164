import { useEffect, useEffectEvent } from 'react';

/** An opening that hasn't begun by then won't. */
const LONGEST_WAIT = 8000;

/** Runs `run` when something has been waited for too long. */
export function useTimeout(isWaiting: boolean, run: () => void, longestWait = LONGEST_WAIT): void {
  const giveUp = useEffectEvent(run);
  useEffect(() => {
    if (!isWaiting) return;
    const limit = setTimeout(() => giveUp(), longestWait);
    return () => clearTimeout(limit);
  }, [isWaiting, longestWait]);
}
