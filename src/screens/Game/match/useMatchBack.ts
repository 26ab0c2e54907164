import { popTo, useBack } from '@/navigation/navigator';
import type { MatchProps } from '@/routes/game';

/**
 * Handles the back button during a match. In a new match, it skips to the result: the screen below has the bans, which
 * have already been used. In a match that is watched again, it returns to where that was opened.
 */
export function useMatchBack({ popToComponentId }: MatchProps, showResult: () => void): void {
  useBack(() => {
    if (popToComponentId) popTo(popToComponentId);
    else showResult();
    return true;
  });
}
