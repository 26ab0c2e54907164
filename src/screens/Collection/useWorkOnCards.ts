import { useEffect, useEffectEvent, useRef } from 'react';
import { userItemsChanged } from '@/data/queryHooks';
import type { Card } from '@/data/records';
import { SECOND } from '@/platform/time';

const isInWork = ({ status, ethStatus }: Partial<Card>): boolean =>
  ethStatus === 'creating' ||
  ['leveling', 'ult_team_lvl', 'eth_locking', 'eth_unlocking', 'redeeming'].includes(status ?? '');

const ASK_AGAIN = 10 * SECOND;

/**
 * The service tells when its work on a card is done, but that may be missed: until then the shown cards are read
 * again and again, and then once more whatever else shows them.
 */
export function useWorkOnCards(cards: readonly Partial<Card>[], reload: () => void): void {
  const count = cards.filter(isInWork).length;
  const readAgain = useEffectEvent(reload);
  useEffect(() => {
    if (count === 0) return;
    const repeated = setInterval(() => readAgain(), ASK_AGAIN);
    return () => clearInterval(repeated);
  }, [count]);

  const countBefore = useRef(count);
  useEffect(() => {
    if (count < countBefore.current) userItemsChanged();
    countBefore.current = count;
  }, [count]);
}
