import { BEGIN_MATCH, END_MATCH, SET_NEW_RANK } from '@/core/app/slice';
import type { UserCircuitRank } from '@/data/records';
import type { Thunk } from '@/network/types';
import { showRankUpAlertOverlay } from '@/routes/game';
import { resumeAchievement } from './achievementQueue';

/**
 * Call before requesting or showing a match. The service reports the new rank and completed quests long before the user
 * has seen who wins. They wait for `endMatch`.
 */
export const beginMatch = BEGIN_MATCH;

/**
 * Call when a match has ended or couldn't start. Shows what it brought: first the new rank, then the completed quests.
 */
export const endMatch = (): Thunk => (dispatch, getState) => {
  const { isInMatch, newRank } = getState().app;
  if (!isInMatch) return;
  dispatch(END_MATCH());
  if (newRank) showRankUpAlertOverlay({ circuit: newRank });
  else dispatch(resumeAchievement());
};

export const celebrateRank =
  (circuit: UserCircuitRank): Thunk =>
  (dispatch, getState) => {
    if (getState().app.isInMatch) dispatch(SET_NEW_RANK(circuit));
    else showRankUpAlertOverlay({ circuit });
  };
