import { popTo, useBack } from '@/navigation/navigator';
import type { MatchProps } from '@/routes/game';

/**
 * What "back" does on the way through a match. Beneath a new one lie spent bans, so it leads on to the result; one
 * that is watched again is simply left.
 */
export function useWayOut({ popToComponentId }: MatchProps, showResult: () => void): void {
  useBack(() => {
    if (popToComponentId) popTo(popToComponentId);
    else showResult();
    return true;
  });
}
