import { groupAchievements } from '@/data/achievements/selections';
import type { UserAchievements } from '@/data/records';

export function claimableCounts(quests: UserAchievements | undefined): Map<string, number> {
  const { groupClaimableTotals: totals } = groupAchievements(quests);
  return new Map([
    ['daily', totals.daily],
    ['weekly', totals.weekly],
    ['incomplete', totals.incompleted],
    ['complete', totals.completed],
  ]);
}
