import { popTo, useBack } from '@/navigation/navigator';
import type { MatchProps } from '@/routes/game';

/**
 * Handles the back button during a match. If the match was opened from a list, such as the user's challenges, the
 * button returns to that list. Otherwise, it skips to the result: the screens below, such as the one for banning maps,
 * belong to steps that are over.
 */
export function useMatchBack({ popToComponentId }: MatchProps, showResult: () => void): void {
  useBack(() => {
    if (popToComponentId) popTo(popToComponentId);
    else showResult();
    return true;
  });
}
