import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type ApiError, MAINTENANCE } from '@/network/ApiError';
import type { Thunk } from '@/network/types';
import { reloadChallenges } from '../PVPChallenges/slice';
import { reloadBattles } from '../PVPOpenBattles/slice';

interface GameHomeState {
  /** The service has closed the game for a while. */
  isUnderMaintenance: boolean;
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/Home': GameHomeState;
  }
}

const start: GameHomeState = { isUnderMaintenance: false };

export const gameHomeSlice = createSlice({
  name: 'nuvramobile/screens/game/Home',
  initialState: start,
  reducers: {
    SET_GAME_MAINTENANCE_MODE: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      isUnderMaintenance: payload,
    }),
  },
});

const { SET_GAME_MAINTENANCE_MODE } = gameHomeSlice.actions;

/** To be called whenever the user's own row of a game leaderboard was refused: there the service tells of it. */
export const checkGameMaintenance =
  ({ response }: Pick<ApiError, 'response'>): Thunk =>
  (dispatch) => {
    if (response === MAINTENANCE) dispatch(SET_GAME_MAINTENANCE_MODE(true));
  };

/** To be called whenever that row has come. What was refused meanwhile is read again. */
export const resetGameMaintenance = (): Thunk => (dispatch, getState) => {
  if (!getState().screens.game.Home.isUnderMaintenance) return;
  dispatch(SET_GAME_MAINTENANCE_MODE(false));
  dispatch(reloadChallenges());
  dispatch(reloadBattles());
};
