import { useEffect, useEffectEvent } from 'react';
import { useRunAt } from '@/components/ui/useRunAt';
import { MINUTE } from '@/platform/time';

/**
 * Runs `reload` when a round of quests ends, and then every minute until the service tells when the next one does: the
 * phone's clock may run ahead of the service's.
 */
export function useRoundEnds(ends: readonly (string | undefined)[], reload: () => void): void {
  useRunAt(ends, reload);

  const askAgain = useEffectEvent(() => {
    if (ends.some((end) => end && Date.parse(end) < Date.now())) reload();
  });
  useEffect(() => {
    const timer = setInterval(() => askAgain(), MINUTE);
    return () => clearInterval(timer);
  }, []);
}
