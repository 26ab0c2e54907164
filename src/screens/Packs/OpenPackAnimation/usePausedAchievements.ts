import { useEffect } from 'react';
import { pauseAchievement, resumeAchievement } from '@/core/liveEvents/achievementQueue';
import { useAppDispatch } from '@/core/store';

/**
 * Pauses the queue of completed quests while the screen is open. Only quests completed during a match wait in it:
 * others open immediately.
 */
export function usePausedAchievements(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(pauseAchievement());
    return () => void dispatch(resumeAchievement());
  }, [dispatch]);
}
