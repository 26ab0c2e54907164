import { useEffect, useEffectEvent } from 'react';
import { onServiceRecovered } from './serviceRecovery';

/** If something has failed, retries it when the service is back after an outage. */
export function useRetryOnRecovery(hasFailed: boolean, retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => (hasFailed ? onServiceRecovered(() => tryAgain()) : undefined), [hasFailed]);
}
