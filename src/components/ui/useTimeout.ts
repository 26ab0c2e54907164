import { useEffect, useEffectEvent } from 'react';

/** Default timeout, in milliseconds. A video or image that hasn't loaded by then probably won't. */
const DEFAULT_TIMEOUT = 8000;

export function useTimeout(isWaiting: boolean, run: () => void, timeout = DEFAULT_TIMEOUT): void {
  const giveUp = useEffectEvent(run);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => giveUp(), timeout);
    return () => clearTimeout(timer);
  }, [isWaiting, timeout]);
}
