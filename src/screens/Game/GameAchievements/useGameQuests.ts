import { useAppSelector, useCategoryId } from '@/core/store';
import { useAchievements } from '@/data/queryHooks';
import { useRoundEnds } from '@/screens/Achievements/shared';

export function useGameQuests() {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const quests = useAchievements({ categoryId, userId, subgroup: 'ut_game' });
  useRoundEnds([quests.data?.dailyEndAt, quests.data?.weeklyEndAt], quests.refetch);
  return quests;
}
