import { useEffect, useEffectEvent } from 'react';
import { onServiceReturn } from './serviceReturn';

/** Tries again what has failed, once the service is back. */
export function useServiceReturn(hasFailed: boolean, retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => (hasFailed ? onServiceReturn(() => tryAgain()) : undefined), [hasFailed]);
}
