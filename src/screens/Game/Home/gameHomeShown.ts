import { sendEvent } from '@/core/analytics/sendEvent';
import { queryClient } from '@/data/queryClient';
import { achievementsKey, pveCircuitsKey } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { fetchUserLeaderboard } from '../PVELeaderboard/slice';
import { reloadChallenges } from '../PVPChallenges/slice';

/** Whenever the Play tab is shown, everything on it is read anew. */
export const gameHomeShown = (): Thunk => (dispatch, getState) => {
  const { app, auth, screens } = getState();
  sendEvent('Launch Game Screen', 'Tab');
  const quests = achievementsKey({ categoryId: app.category, subgroup: 'ut_game', userId: auth.user?.id });
  for (const queryKey of [pveCircuitsKey(), quests]) {
    // What is just being read needn't be asked for twice.
    void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }
  dispatch(reloadChallenges());
  // The answer tells whether the game is open again.
  if (screens.game.Home.isUnderMaintenance) dispatch(fetchUserLeaderboard('week'));
};
