import { BEGIN_MATCH, END_MATCH, SET_NEW_RANK } from '@/core/app/slice';
import type { UserCircuitRank } from '@/data/records';
import type { Thunk } from '@/network/types';
import { showRankUpAlertOverlay } from '@/routes/game';
import { resumeAchievement } from './achievementQueue';

/**
 * To be called before a match is asked for: the service plays it at once, and tells of the quests and the rank
 * that it brings long before the user has seen who wins. They wait for `endMatch`.
 */
export const beginMatch = BEGIN_MATCH;

/** The match is over, or did not come about. The next quest follows when the new rank has been seen. */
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
