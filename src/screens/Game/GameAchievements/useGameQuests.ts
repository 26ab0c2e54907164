import { useWhenPassed } from '@/components/ui/useWhenPassed';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useAchievements } from '@/data/queryHooks';

/** The game's own quests, read again when a round of them ends. */
export function useGameQuests() {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const quests = useAchievements({ categoryId, userId, subgroup: 'ut_game' });
  useWhenPassed([quests.data?.dailyEndAt, quests.data?.weeklyEndAt], quests.refetch);
  return quests;
}
