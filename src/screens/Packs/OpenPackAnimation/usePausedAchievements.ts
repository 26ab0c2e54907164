import { useEffect } from 'react';
import { pauseAchievement, resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { useAppDispatch } from '@/core/store';

/** No finished quest interrupts while the calling screen is open. */
export function usePausedAchievements(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(pauseAchievement());
    return () => void dispatch(resumeAchievement());
  }, [dispatch]);
}
