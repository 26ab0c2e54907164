import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type ApiError, MAINTENANCE } from '@/network/ApiError';
import type { Thunk } from '@/network/types';
import { reloadChallenges } from '../PVPChallenges/slice';
import { reloadBattles } from '../PVPOpenBattles/slice';

/** Matches against the service's rosters, or between users: each has boards of its own. */
export type MatchKind = 'pve' | 'pvp';

interface GameHomeState {
  /** The service has closed the game for a while, as far as its boards tell: the last answer of either counts. */
  isUnderMaintenance: boolean;
  /** Whose boards were closed when they were last asked for. What was refused last stands last. */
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

/** To be called whenever the user's own row of a game leaderboard was refused: there the service tells of it. */
export const checkGameMaintenance =
  ({ response }: Pick<ApiError, 'response'>, board: MatchKind = 'pve'): Thunk =>
  (dispatch, getState) => {
    if (response !== MAINTENANCE) return;
    const { closedBoards } = getState().screens.game.Home;
    dispatch(SET_CLOSED_BOARDS([...closedBoards.filter((one) => one !== board), board]));
    dispatch(SET_GAME_MAINTENANCE_MODE(true));
  };

/** To be called whenever that row has come. What was refused meanwhile is read again. */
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
