import { useEffect } from 'react';
import { pauseAchievement, resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { useAppDispatch } from '@/core/store';

/**
 * While the screen is open, delays the overlays for quests that were completed during a match. Those for other quests
 * still open immediately.
 */
export function usePausedAchievements(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(pauseAchievement());
    return () => void dispatch(resumeAchievement());
  }, [dispatch]);
}
