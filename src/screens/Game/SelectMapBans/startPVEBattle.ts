import { beginMatch } from '@/core/liveEvents/celebrations';
import { type Ask, dataOf } from '@/core/slices/ask';
import { sendOrder } from '@/core/slices/sendOrder';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, pveGamesKey, userItemsChanged } from '@/data/queryHooks';
import type { Circuit, GameBreakdown, ListedGame } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { isOpen } from '@/navigation/navigator';
import type { RootState, Thunk } from '@/network/types';
import { type Before, isNew, noteBefore } from '../before';
import { fetchUserCircuitLeaderboard, fetchUserLeaderboard } from '../PVELeaderboard/slice';
import { fetchCircuit } from '../SelectPVECircuit/fetchCircuit';
import { matchOrder, showMatch } from './matchOrder';
import { selectMapBansSlice } from './slice';

interface Battle {
  rosterId: number;
  /** One of the service's rosters. */
  enemyRosterId: number;
  /** Two. */
  bannedMapIds: readonly number[];
  /** For a match of one of its stages. */
  circuit?: { id: number; stageId: number };
}

interface NewBattle extends Battle {
  /** The ban screen's. */
  componentId: string;
  /** `circuit` as it stands after the match. Absent outside circuits, and when it could not be read. */
  onSuccess: (game: GameBreakdown, circuit?: Circuit) => void;
}

const { ADD_PLAYED, SET_CREATING } = selectMapBansSlice.actions;

/** Lets the service play a match against one of its rosters. */
export const startPVEBattle =
  ({ componentId, onSuccess, ...battle }: NewBattle): Thunk =>
  (dispatch, getState) => {
    const state = getState();
    if (state.screens.game.SelectMapBans.creating) return;
    const { rosterId, enemyRosterId, circuit } = battle;
    // The service tells at once what the match has brought.
    dispatch(beginMatch());
    dispatch(
      sendOrder<{ game: GameBreakdown }, Before>({
        ...matchOrder(dispatch),
        name: `match of roster ${rosterId} against ${enemyRosterId}`,
        note: (ask) => noteBefore(ask, (heard) => readMatches(rosterId, heard, state)),
        request: {
          method: 'POST',
          url: 'ultimate-team/pve/games',
          body: JSON.stringify({ ...battle, categoryId: state.app.category }),
        },
        findOut: async (ask, before) => {
          const games = await readMatches(rosterId, ask, state);
          const { played: told } = getState().screens.game.SelectMapBans;
          const played = games?.find(
            (game) =>
              !told.includes(game.id) && isNew(before, game) && game.user2.roster.id === enemyRosterId,
          );
          // Lists leave the cards out.
          return played ? dataOf(await ask({ url: `ultimate-team/pve/games/${played.id}` })) : games && false;
        },
        onDone: ({ game }, _, found) => {
          dispatch(ADD_PLAYED(game.id));
          // A lost one hasn't failed after all: until it is shown, its bans start no other.
          if (isOpen(componentId)) dispatch(SET_CREATING(false));
          else {
            // As its result would do, which nobody will see.
            dispatch(fetchUserLeaderboard('week'));
            if (circuit) dispatch(fetchUserCircuitLeaderboard('week', circuit.id));
          }
          const show = (reloaded?: Circuit) =>
            dispatch(showMatch(componentId, () => onSuccess(game, reloaded), { found }));
          return circuit ? fetchCircuit(circuit.id, show) : () => show();
        },
        refresh: () => {
          // The roster may have been changed on another phone.
          userItemsChanged();
          for (const queryKey of [pveGamesKey(), pveCircuitsKey()]) {
            void queryClient.invalidateQueries({ queryKey });
          }
        },
      }),
    );
  };

/** The roster's newest; nothing when they can't be read. */
async function readMatches(rosterId: number, ask: Ask, { app, auth }: RootState) {
  const answer = dataOf(
    await ask<{ games: ListedGame[] }>({
      url: 'ultimate-team/pve/games',
      query: { categoryId: app.category, rosterId, userId: auth.user?.id, page: 1 },
    }),
  );
  return answer && recordsOf(answer.games);
}
