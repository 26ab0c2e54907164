import { beginMatch } from '@/core/liveEvents/celebrations';
import { type Ask, askThrough, dataOf, saysNothing } from '@/core/slices/ask';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, pveGamesKey } from '@/data/queryHooks';
import type { Circuit, GameBreakdown, ListedGame } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { RootState, Thunk } from '@/network/types';
import { isMadeSince } from '../isMadeSince';
import { fetchCircuit } from '../SelectPVECircuit/fetchCircuit';
import { notStarted, safeToRepeat } from './notStarted';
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
  /** `circuit` as it stands after the match. Absent outside circuits, and when it could not be read. */
  onSuccess: (game: GameBreakdown, circuit?: Circuit) => void;
}

const { START_ANEW, SET_CREATING, SET_KNOWN } = selectMapBansSlice.actions;

/**
 * Lets the service play a match against one of its rosters. However often it is called, and whatever became of
 * the last answer, no second match is played in place of one that waits to be seen.
 */
export const startPVEBattle =
  ({ onSuccess, ...battle }: NewBattle): Thunk =>
  async (dispatch, getState) => {
    const { creating, unansweredAt } = getState().screens.game.SelectMapBans;
    if (creating) return;
    // The service tells at once what the match has brought.
    dispatch(beginMatch());
    dispatch(SET_CREATING(true));
    const ask = askThrough(selectMapBansSlice, dispatch);
    const askedAt = unansweredAt ?? Date.now();
    const find = () => findPlayed(battle, askedAt, ask, getState);

    let game = unansweredAt ? await find() : false;
    let reason = safeToRepeat();
    if (game === false) {
      const reply = await ask<{ game: GameBreakdown }>({
        method: 'POST',
        url: 'ultimate-team/pve/games',
        body: JSON.stringify({ ...battle, categoryId: getState().app.category }),
      });
      if ('refusal' in reply) reason = reply.refusal;
      if ('refusal' in reply && !saysNothing(reply)) {
        dispatch(notStarted(reason));
        return;
      }
      game = 'data' in reply ? reply.data.game : await find();
    }
    // One that was given up may still be played.
    dispatch(game ? present({ ...battle, onSuccess }, game) : notStarted(reason, askedAt));
  };

/** Notes which matches there are, so that a new one can be told from them. */
export const noteMatches =
  (rosterId: number): Thunk =>
  async (dispatch, getState) => {
    dispatch(START_ANEW());
    const games = await readMatches(rosterId, askThrough(selectMapBansSlice, dispatch), getState());
    const { creating, unansweredAt } = getState().screens.game.SelectMapBans;
    // Too late: the new one may be among them.
    if (games && !creating && !unansweredAt) {
      dispatch(SET_KNOWN({ rosterId, ids: games.map(({ id }) => id) }));
    }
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

/**
 * Looks for the match among the roster's newest: an earlier attempt may have been carried out unseen. Gives false
 * when there is none, and nothing when that can't be told.
 */
async function findPlayed(
  { rosterId, enemyRosterId }: Battle,
  askedAt: number,
  ask: Ask,
  getState: () => RootState,
): Promise<GameBreakdown | false | undefined> {
  const { known } = getState().screens.game.SelectMapBans;
  const isNew = (game: ListedGame) =>
    known?.rosterId === rosterId ? !known.ids.includes(game.id) : isMadeSince(askedAt, game);
  const games = await readMatches(rosterId, ask, getState());
  if (!games) return undefined;
  const played = games.find((game) => isNew(game) && game.user2.roster.id === enemyRosterId);
  if (!played) return false;
  // Lists leave the cards out.
  return dataOf(await ask<{ game: GameBreakdown }>({ url: `ultimate-team/pve/games/${played.id}` }))?.game;
}

const present =
  ({ circuit, onSuccess }: NewBattle, game: GameBreakdown): Thunk =>
  (dispatch) => {
    const show = (reloaded?: Circuit) => {
      onSuccess(game, reloaded);
      dispatch(SET_CREATING(false));
    };
    void queryClient.invalidateQueries({ queryKey: pveGamesKey() });
    if (!circuit) {
      show();
      return;
    }
    void queryClient.invalidateQueries({ queryKey: pveCircuitsKey() });
    dispatch(fetchCircuit(circuit.id, show));
  };
