import {
  ADD_ACHIEVEMENT,
  PAUSE_ACHIEVEMENTS,
  REMOVE_ACHIEVEMENT,
  RESUME_ACHIEVEMENTS,
} from '@/core/app/slice';
import type { Achievement } from '@/data/records';
import type { Thunk } from '@/network/types';
import { achievementOverlay } from '@/routes/achievements';

export const addAchievement = ADD_ACHIEVEMENT;
export const removeAchievement = REMOVE_ACHIEVEMENT;
export const pauseAchievement = PAUSE_ACHIEVEMENTS;

export const showFullScreenAchievement =
  (achievement: Achievement, force = false): Thunk =>
  (dispatch, getState) => {
    if (getState().app.achievementsPaused && !force) {
      dispatch(addAchievement(achievement));
      return;
    }
    dispatch(pauseAchievement());
    dispatch(removeAchievement(achievement));
    achievementOverlay({ achievement });
  };

/** Call when the overlay, animation or match that paused the achievements has ended. */
export const resumeAchievement = (): Thunk => (dispatch, getState) => {
  const [next] = getState().app.achievementQueue;
  if (next) dispatch(showFullScreenAchievement(next, true));
  else dispatch(RESUME_ACHIEVEMENTS());
};
