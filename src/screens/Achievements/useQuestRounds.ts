import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useAchievementTabs } from '@/data/queryHooks';
import { reloadQuests } from './Home/slice';
import { useRoundEnds } from './useRoundEnds';

/** Refetches all quests whenever the daily or weekly ones reset. For a screen that is always mounted. */
export function useQuestRounds(): void {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { dailyEndAt, weeklyEndAt } = useAchievementTabs(categoryId, userId);
  useRoundEnds([dailyEndAt, weeklyEndAt], () => dispatch(reloadQuests()));
}
