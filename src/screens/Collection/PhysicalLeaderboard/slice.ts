import type { PayloadAction } from '@reduxjs/toolkit';
import {
  type BoardPart,
  type Boards,
  changeBoard,
  NO_BOARD,
  ownRowOf,
} from '@/components/leaderboards/boards';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { pagedList } from '@/core/slices/pagedList';
import { formatSeasonsParam } from '@/data/format/seasons';
import type { LeaderboardListEntry } from '@/data/records';
import type { RootState, Thunk } from '@/network/types';

export interface PhysicalLeaderboardState extends ScreenSlice {
  validationMessage?: string;
  /** Every season of a category has a board of its own. */
  boards: Boards<LeaderboardListEntry>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/PhysicalLeaderboard': PhysicalLeaderboardState;
  }
}

const start: PhysicalLeaderboardState = { ...initialState, boards: {} };

const setPart = (
  state: PhysicalLeaderboardState,
  { payload }: PayloadAction<BoardPart<LeaderboardListEntry>>,
) => ({ ...state, boards: changeBoard(state.boards, payload) });

export const physicalLeaderboardSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/PhysicalLeaderboard',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: { SET_LEADERBOARD_ITEMS: setPart, SET_USER_LEADERBORAD: setPart },
});

const { SET_LEADERBOARD_ITEMS, SET_USER_LEADERBORAD } = physicalLeaderboardSlice.actions;

/** Names the board of the category and season that the app shows. */
export const currentBoard = ({ app }: RootState) => `${app.category} ${app.season}`;

export const readBoard = (state: RootState) =>
  state.screens.collection.PhysicalLeaderboard.boards[currentBoard(state)] ?? NO_BOARD;

const queryOf = ({ app }: RootState) => ({
  season: formatSeasonsParam(app.season),
  physical: true,
});

export const physicalLeaderboard = pagedList<LeaderboardListEntry, LeaderboardListEntry[]>({
  slice: physicalLeaderboardSlice,
  read: (state) => readBoard(state).entries,
  set: (entries) => (dispatch, getState) =>
    dispatch(SET_LEADERBOARD_ITEMS({ board: currentBoard(getState()), entries })),
  request: (page, state) => ({
    url: `leaderboards/categories/${state.app.category}`,
    query: { page, ...queryOf(state) },
  }),
  itemsOf: (items) => ({ items }),
});

/** Reads where the signed-in user stands. */
export const fetchPhysicalUserLeaderboard = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const board = currentBoard(state);
  const userId = state.auth.user?.id;
  dispatch(physicalLeaderboardSlice.clearError());
  dispatch(
    physicalLeaderboardSlice.request<LeaderboardListEntry[]>({
      url: `leaderboards/categories/${state.app.category}/users/${userId}`,
      query: queryOf(state),
      onSuccess: (around) => SET_USER_LEADERBORAD({ board, own: ownRowOf(around, userId) }),
    }),
  );
};
