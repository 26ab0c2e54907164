import { useEffect } from 'react';
import { pauseAchievement, resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { useAppDispatch } from '@/core/store';

/** While the screen is open, completed quests wait instead of opening above it. */
export function usePausedAchievements(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(pauseAchievement());
    return () => void dispatch(resumeAchievement());
  }, [dispatch]);
}
