import { useEffect, useEffectEvent, useRef } from 'react';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { SECOND } from '@/platform/time';

const isProcessing = ({ status, ethStatus }: Partial<Card>): boolean =>
  ethStatus === 'creating' ||
  ['leveling', 'ult_team_lvl', 'eth_locking', 'eth_unlocking', 'redeeming'].includes(status ?? '');

const POLL_INTERVAL = 10 * SECOND;

/**
 * Refetches the shown cards regularly while the service is working on one of them, for example on a level-up. Live
 * events aren't enough, because the app may miss them. Once a card is done, everything else that shows the user's items
 * is refetched too.
 */
export function useRefetchWhileProcessing(cards: readonly Partial<Card>[], refetch: () => void): void {
  const count = cards.filter(isProcessing).length;
  const poll = useEffectEvent(refetch);
  useEffect(() => {
    if (count === 0) return;
    const timer = setInterval(() => poll(), POLL_INTERVAL);
    return () => clearInterval(timer);
  }, [count]);

  const countBefore = useRef(count);
  useEffect(() => {
    if (count < countBefore.current) userItemsChanged();
    countBefore.current = count;
  }, [count]);
}
