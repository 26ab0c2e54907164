import { beginMatch, endMatch } from '@/core/liveEvents/celebrations';
import { addNotification } from '@/core/notices/slice';
import { queryClient } from '@/data/queryClient';
import { pveCircuitsKey, pveGamesKey } from '@/data/queryHooks';
import type { Circuit, GameBreakdown } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { fetchCircuit } from '../SelectPVECircuit/fetchCircuit';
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

const { START_ANEW, SET_CREATING, SET_FAILED, SET_KNOWN } = selectMapBansSlice.actions;

/**
 * Lets the service play a match against one of its rosters. However often it is called, and whatever became of
 * the last answer, no second match is played in place of one that waits to be seen.
 */
export const startPVEBattle =
  (battle: NewBattle): Thunk =>
  (dispatch, getState) => {
    const { creating, isUnsure, known } = getState().screens.game.SelectMapBans;
    if (creating) return;
    // The service tells at once what the match has brought.
    dispatch(beginMatch());
    dispatch(SET_CREATING(true));
    const isKnown = known?.rosterId === battle.rosterId && !isUnsure;
    dispatch(isKnown ? order(battle) : find(battle, order(battle), failed(noConnection(), isUnsure)));
  };

/** Notes which matches there are, so that a new one can be told from them. */
export const noteMatches =
  (rosterId: number): Thunk =>
  (dispatch, getState) => {
    dispatch(START_ANEW());
    const note =
      (games: GameBreakdown[]): Thunk =>
      (then) => {
        // Too late: the new one may be among them.
        if (!getState().screens.game.SelectMapBans.creating) then(SET_KNOWN(knownOf(rosterId, games)));
      };
    dispatch(readMatches(rosterId, note, nothing));
  };

const knownOf = (rosterId: number, games: GameBreakdown[]) => ({ rosterId, ids: games.map(({ id }) => id) });

const nothing = (): Thunk => () => {};

const readMatches =
  (rosterId: number, onMatches: (games: GameBreakdown[]) => AppAction, onFailed: () => AppAction): Thunk =>
  (dispatch, getState) => {
    const { app, auth } = getState();
    dispatch(
      apiRequest<{ games: GameBreakdown[] }>({
        url: 'ultimate-team/pve/games',
        query: { categoryId: app.category, rosterId, userId: auth.user?.id, page: 1 },
        onSuccess: ({ games }) => onMatches(games),
        onError: onFailed,
        onNoAnswer: onFailed,
      }),
    );
  };

/** Looks for the match among the roster's newest: an earlier attempt may have been carried out unseen. */
const find =
  (battle: NewBattle, otherwise: AppAction, onFailed: AppAction): Thunk =>
  (dispatch, getState) => {
    const { known } = getState().screens.game.SelectMapBans;
    const look = (games: GameBreakdown[]): AppAction => {
      if (known?.rosterId !== battle.rosterId) {
        return (then) => {
          then(SET_KNOWN(knownOf(battle.rosterId, games)));
          then(otherwise);
        };
      }
      const played = games.find(
        ({ id, user2 }) => !known.ids.includes(id) && user2.roster.id === battle.enemyRosterId,
      );
      return played ? readWhole(battle, played.id, onFailed) : otherwise;
    };
    dispatch(readMatches(battle.rosterId, look, () => onFailed));
  };

/** Lists leave the cards out. */
const readWhole = (battle: NewBattle, gameId: number, onFailed: AppAction): AppAction =>
  apiRequest<{ game: GameBreakdown }>({
    url: `ultimate-team/pve/games/${gameId}`,
    onSuccess: ({ game }) => present(battle, game),
    onError: () => onFailed,
    onNoAnswer: () => onFailed,
  });

const order =
  ({ onSuccess, ...battle }: NewBattle): Thunk =>
  (dispatch, getState) => {
    const whole = { ...battle, onSuccess };
    dispatch(
      apiRequest<{ game: GameBreakdown }>({
        method: 'POST',
        url: 'ultimate-team/pve/games',
        body: JSON.stringify({ ...battle, categoryId: getState().app.category }),
        onSuccess: ({ game }) => present(whole, game),
        onError: ({ response, message }: ApiError) => failed(response || message),
        // One that was given up may still be played.
        onNoAnswer: () => find(whole, failed(noConnection(), true), failed(noConnection(), true)),
      }),
    );
  };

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

export const noConnection = () =>
  t('notification_battleNotStarted', 'The connection was lost. Try again: no match is played twice.');

/** Tells why there is no match. */
export const failed =
  (reason: string, isUnsure = false): Thunk =>
  (dispatch) => {
    dispatch(
      addNotification({
        type: 'error',
        title: t('notification_failedToStartBattle', 'Failed to start battle'),
        subtitle: reason,
      }),
    );
    dispatch(SET_FAILED(isUnsure));
    dispatch(endMatch());
  };
