import { sendEvent } from '@/core/analytics/sendEvent';
import { queryClient } from '@/data/queryClient';
import { achievementsKey, pveCircuitsKey } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { reloadChallenges } from '../PVPChallenges/slice';

/** Whenever the Play tab is shown, everything on it is read anew. */
export const gameHomeShown = (): Thunk => (dispatch, getState) => {
  const { app, auth } = getState();
  sendEvent('Launch Game Screen', 'Tab');
  const quests = achievementsKey({ categoryId: app.category, subgroup: 'ut_game', userId: auth.user?.id });
  for (const queryKey of [pveCircuitsKey(), quests]) {
    // What is just being read needn't be asked for twice.
    void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }
  dispatch(reloadChallenges());
};
