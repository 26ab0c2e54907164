/*
 * Finds the signed-in user's entry for the current category and season in the leaderboard rows
 * loaded around them.
 */
import { ownRowOf } from '@/components/leaderboards/boards';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useUserLeaderboard } from '@/data/queryHooks';

export function usePhysicalStanding() {
  const userId = useAppSelector(({ auth }) => auth.user?.id) ?? 0;
  const season = useAppSelector(({ app }) => app.season);
  const { data: around, isLoading, refetch } = useUserLeaderboard(useCategoryId(), userId, true, season);
  // `own` stays undefined until those rows are there.
  return { own: around && ownRowOf(around, userId), isLoading, refetch };
}
