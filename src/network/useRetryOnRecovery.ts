import { useEffect, useEffectEvent } from 'react';
import { onServiceRecovered } from './serviceRecovery';

export function useRetryOnRecovery(hasFailed: boolean, retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => (hasFailed ? onServiceRecovered(() => tryAgain()) : undefined), [hasFailed]);
}
