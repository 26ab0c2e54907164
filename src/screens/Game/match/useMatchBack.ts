import { popTo, useBack } from '@/navigation/navigator';
import type { MatchProps } from '@/routes/game';

/**
 * If the match was opened from a list, the back button returns to that list. Otherwise, it skips to the result: the
 * screens below, such as the one for banning maps, belong to steps that are over.
 */
export function useMatchBack({ popToComponentId }: MatchProps, showResult: () => void): void {
  useBack(() => {
    if (popToComponentId) popTo(popToComponentId);
    else showResult();
    return true;
  });
}
