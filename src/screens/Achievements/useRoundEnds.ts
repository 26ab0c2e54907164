import { useEffect, useEffectEvent } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { MINUTE } from '@/platform/time';

/**
 * Runs `reload` when a round of quests ends, and then every minute until the service returns the end of the next round.
 * One `reload` may not be enough: if the phone's clock is ahead, the round hasn't ended yet for the service.
 */
export function useRoundEnds(ends: readonly (string | undefined)[], reload: () => void): void {
  useRunAt(ends, reload);

  const retry = useEffectEvent(() => {
    if (ends.some((end) => end && Date.parse(end) < Date.now())) reload();
  });
  useEffect(() => {
    const timer = setInterval(() => retry(), MINUTE);
    return () => clearInterval(timer);
  }, []);
}
