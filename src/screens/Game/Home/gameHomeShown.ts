import { sendEvent } from '@/core/analytics/sendEvent';
import { queryClient } from '@/data/queryClient';
import { achievementsKey, pveCircuitsKey } from '@/data/queryHooks';
import type { Thunk } from '@/network/types';
import { reloadChallenges } from '../PVPChallenges/slice';

/** Dispatched each time the Play tab is shown. */
export const gameHomeShown = (): Thunk => (dispatch, getState) => {
  const { app, auth } = getState();
  sendEvent('Launch Game Screen', 'Tab');
  const quests = achievementsKey({ categoryId: app.category, subgroup: 'ut_game', userId: auth.user?.id });
  for (const queryKey of [pveCircuitsKey(), quests]) {
    // If a request is already running, wait for that one instead of sending another.
    void queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false });
  }
  dispatch(reloadChallenges());
};
