import { beginMatch } from '@/core/liveEvents/celebrations';
import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { sendOrder } from '@/core/orders/sendOrder';
import { type Ask, dataOf } from '@/core/slices/ask';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, pveGamesKey, userItemsChanged } from '@/data/queryHooks';
import type { Circuit, GameBreakdown, ListedGame } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { isOpen } from '@/navigation/navigator';
import type { RootState, Thunk } from '@/network/types';
import { fetchUserCircuitLeaderboard, fetchUserLeaderboard } from '../PVELeaderboard/slice';
import { fetchCircuit } from '../SelectPVECircuit/fetchCircuit';
import { type Before, isNew, snapshotBefore } from '../snapshotBefore';
import { matchOrder, showMatch } from './matchOrder';
import { selectMapBansSlice } from './slice';

interface Battle {
  rosterId: number;
  /** One of the service's rosters. */
  enemyRosterId: number;
  /** Exactly two. */
  bannedMapIds: readonly number[];
  /** Set for a match of a circuit's stage. */
  circuit?: { id: number; stageId: number };
}

interface NewBattle extends Battle {
  /** Component id of the screen for banning maps. */
  componentId: string;
  /** `circuit` has the progress after the match. It's absent outside circuits, and if it couldn't be loaded. */
  onSuccess: (game: GameBreakdown, circuit?: Circuit) => void;
}

const { ADD_PLAYED, SET_CREATING } = selectMapBansSlice.actions;

/** Has the service play a match against one of its own rosters. */
export const startPVEBattle =
  ({ componentId, onSuccess, ...battle }: NewBattle): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    if (state.screens.game.SelectMapBans.creating) return;
    const { rosterId, enemyRosterId, circuit } = battle;
    // The new rank and completed quests arrive before the user has seen the match: hold them back.
    dispatch(beginMatch());
    dispatch(
      sendOrder<{ game: GameBreakdown }, Before>({
        ...matchOrder(dispatch),
        kind: 'play match',
        name: `match of roster ${rosterId} against ${enemyRosterId}`,
        snapshot: (ask) => snapshotBefore(ask, (read) => readMatches(rosterId, read, state)),
        request: {
          method: 'POST',
          url: 'ultimate-team/pve/games',
          body: JSON.stringify({ ...battle, categoryId: state.app.category }),
        },
        reconcile: async (ask, before) => {
          const games = await readMatches(rosterId, ask, state);
          if (!games) return UNKNOWN;
          const { played: reported } = getState().screens.game.SelectMapBans;
          const played = games.find(
            (game) =>
              !reported.includes(game.id) && isNew(before, game) && game.user2.roster.id === enemyRosterId,
          );
          if (!played) return NOT_DONE;
          // The list of matches leaves out the cards, so load the match itself.
          const url = `ultimate-team/pve/games/${played.id}`;
          const match = dataOf(await ask<{ game: GameBreakdown }>({ url }));
          return match ? done(match) : UNKNOWN;
        },
        onDone: ({ game }, _, found) => {
          dispatch(ADD_PLAYED(game.id));
          // Also clears `hasFailed`, so that the user can't start another match before this one opens.
          if (isOpen(componentId)) dispatch(SET_CREATING(false));
          else {
            // The result screen usually refetches the user's rank. It won't open, because the user has left.
            dispatch(fetchUserLeaderboard('week'));
            if (circuit) dispatch(fetchUserCircuitLeaderboard('week', circuit.id));
          }
          const show = (reloaded?: Circuit) =>
            dispatch(showMatch(componentId, () => onSuccess(game, reloaded), { found }));
          return circuit ? fetchCircuit(circuit.id, show) : () => show();
        },
        refresh: () => {
          // Also refetches the rosters: the user may have changed the one for this match on another phone.
          userItemsChanged();
          for (const queryKey of [pveGamesKey(), pveCircuitsKey()]) {
            void queryClient.invalidateQueries({ queryKey });
          }
        },
      }),
    );
  };

/** The roster's latest matches; undefined if they can't be loaded. */
async function readMatches(rosterId: number, ask: Ask, { app, auth }: RootState) {
  const response = dataOf(
    await ask<{ games: ListedGame[] }>({
      url: 'ultimate-team/pve/games',
      query: { categoryId: app.category, rosterId, userId: auth.user?.id, page: 1 },
    }),
  );
  return response && recordsOf(response.games);
}
