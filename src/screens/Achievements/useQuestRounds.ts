import { useAppDispatch, useAppSelector, useCategoryId } from '@/core/store';
import { useAchievementTabs } from '@/data/queryHooks';
import { reloadQuests } from './Home/slice';
import { useRoundEnds } from './useRoundEnds';

/** When a round of daily or weekly quests ends, all quests are read again. For a screen that is always there. */
export function useQuestRounds(): void {
  const dispatch = useAppDispatch();
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { dailyEndAt, weeklyEndAt } = useAchievementTabs(categoryId, userId);
  useRoundEnds([dailyEndAt, weeklyEndAt], () => dispatch(reloadQuests()));
}
