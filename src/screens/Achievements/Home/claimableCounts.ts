import { groupAchievements } from '@/data/achievements/selections';
import type { UserAchievements } from '@/data/records';

/** Returns the number of claimable rewards in each tab, by the tab's key. */
export function claimableCounts(quests: UserAchievements | undefined): Map<string, number> {
  const { groupClaimableTotals: totals } = groupAchievements(quests);
  return new Map([
    ['daily', totals.daily],
    ['weekly', totals.weekly],
    ['incomplete', totals.incompleted],
    ['complete', totals.completed],
  ]);
}
