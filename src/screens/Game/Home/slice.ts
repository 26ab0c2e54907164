import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type ApiError, MAINTENANCE } from '@/network/ApiError';
import type { Thunk } from '@/network/types';
import { reloadChallenges } from '../PVPChallenges/slice';
import { reloadBattles } from '../PVPOpenBattles/slice';

/** Matches against the service's rosters (PvE) or between users (PvP). Each kind has its own leaderboards. */
export type MatchKind = 'pve' | 'pvp';

interface GameHomeState {
  /** Whether the game is under maintenance, as last reported by a PvE or PvP leaderboard. */
  isUnderMaintenance: boolean;
  /** Kinds whose leaderboards are under maintenance, as far as the app knows. The most recently reported is last. */
  closedBoards: MatchKind[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/Home': GameHomeState;
  }
}

const start: GameHomeState = { isUnderMaintenance: false, closedBoards: [] };

export const gameHomeSlice = createSlice({
  name: 'nuvramobile/screens/game/Home',
  initialState: start,
  reducers: {
    SET_GAME_MAINTENANCE_MODE: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      isUnderMaintenance: payload,
    }),
    SET_CLOSED_BOARDS: (state, { payload }: PayloadAction<MatchKind[]>) => ({
      ...state,
      closedBoards: payload,
    }),
  },
});

const { SET_GAME_MAINTENANCE_MODE, SET_CLOSED_BOARDS } = gameHomeSlice.actions;

/** Call when the request for the user's row on a category's leaderboard is refused: this may be due to maintenance. */
export const checkGameMaintenance =
  ({ response }: Pick<ApiError, 'response'>, board: MatchKind = 'pve'): Thunk =>
  (dispatch, getState) => {
    if (response !== MAINTENANCE) return;
    const { closedBoards } = getState().screens.game.Home;
    dispatch(SET_CLOSED_BOARDS([...closedBoards.filter((one) => one !== board), board]));
    dispatch(SET_GAME_MAINTENANCE_MODE(true));
  };

/**
 * Call when the user's row on a category's leaderboard has loaded: during maintenance, it wouldn't.
 * If the game was under maintenance before, this reloads the challenges and open battles.
 */
export const resetGameMaintenance =
  (board: MatchKind = 'pve'): Thunk =>
  (dispatch, getState) => {
    const { isUnderMaintenance, closedBoards } = getState().screens.game.Home;
    if (!isUnderMaintenance && !closedBoards.includes(board)) return;
    dispatch(SET_CLOSED_BOARDS(closedBoards.filter((one) => one !== board)));
    dispatch(SET_GAME_MAINTENANCE_MODE(false));
    dispatch(reloadChallenges());
    dispatch(reloadBattles());
  };
