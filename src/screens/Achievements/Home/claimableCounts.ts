import { groupAchievements } from '@/data/achievements/selections';
import type { UserAchievements } from '@/data/records';

/** The rewards to collect in each tab, by its key. */
export function claimableCounts(quests: UserAchievements | undefined): Map<string, number> {
  const { groupClaimableTotals: totals } = groupAchievements(quests);
  return new Map([
    ['daily', totals.daily],
    ['weekly', totals.weekly],
    ['incomplete', totals.incompleted],
    ['complete', totals.completed],
  ]);
}
