import { groupAchievements } from '@/data/achievements/selections';
import type { LoadedAchievements } from './slice';

/** The rewards to collect in each tab, by its key. */
export function claimableCounts({ achievements, daily, weekly }: LoadedAchievements): Map<string, number> {
  const { groupClaimableTotals: totals } = groupAchievements({ achievements, daily, weekly });
  return new Map([
    ['daily', totals.daily],
    ['weekly', totals.weekly],
    ['incomplete', totals.incompleted],
    ['complete', totals.completed],
  ]);
}
