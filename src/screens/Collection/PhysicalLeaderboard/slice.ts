/*
 * Keeps the pages of the physical leaderboard in the store, with a separate board for each
 * category and season. `physicalLeaderboard` joins the parts: it requests a page for the current
 * category and season, stores the entries through the slice's reducer and reads them back for the
 * screen. Reading and writing both use `currentBoard`, so they agree on the board.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { type BoardPart, type Boards, changeBoard, NO_BOARD } from '@/components/leaderboards/boards';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { pagedList } from '@/core/slices/pagedList';
import { formatSeasonsParam } from '@/data/format/seasons';
import type { LeaderboardListEntry } from '@/data/records';
import type { RootState } from '@/network/types';

export interface PhysicalLeaderboardState extends ScreenSlice {
  validationMessage?: string;
  /**
   * Keyed by the string from `currentBoard`. A board has no entry until something is stored for
   * it.
   */
  boards: Boards<LeaderboardListEntry>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/PhysicalLeaderboard': PhysicalLeaderboardState;
  }
}

const start: PhysicalLeaderboardState = { ...initialState, boards: {} };

export const physicalLeaderboardSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/PhysicalLeaderboard',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: {
    SET_LEADERBOARD_ITEMS: (state, { payload }: PayloadAction<BoardPart<LeaderboardListEntry>>) => ({
      ...state,
      boards: changeBoard(state.boards, payload),
    }),
  },
});

const { SET_LEADERBOARD_ITEMS } = physicalLeaderboardSlice.actions;

/**
 * Category 1 and season 2019 give "1 2019". The screen also uses this string as its React key, so
 * it must change whenever another board is meant.
 */
export const currentBoard = ({ app }: RootState) => `${app.category} ${app.season}`;

/**
 * A board without stored data reads as the shared `NO_BOARD`, so callers needn't handle a missing
 * one.
 */
const readBoard = (state: RootState) =>
  state.screens.collection.PhysicalLeaderboard.boards[currentBoard(state)] ?? NO_BOARD;

export const physicalLeaderboard = pagedList<LeaderboardListEntry, LeaderboardListEntry[]>({
  slice: physicalLeaderboardSlice,
  read: (state) => readBoard(state).entries,
  // A thunk, because the board's key depends on the state at the time of storing.
  set: (entries) => (dispatch, getState) =>
    dispatch(SET_LEADERBOARD_ITEMS({ board: currentBoard(getState()), entries })),
  // Both parts of the board's key go into the request: the category into the path, the season into
  // the query.
  request: (page, { app }) => ({
    url: `leaderboards/categories/${app.category}`,
    query: { page, season: formatSeasonsParam(app.season), physical: true },
  }),
  // The response is a bare array, which is wrapped into the shape that `pagedList` expects.
  itemsOf: (items) => ({ items }),
});
