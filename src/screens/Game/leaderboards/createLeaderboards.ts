/*
 * Builds the slice, selectors and requests for one kind of game leaderboard, PVE or PVP. Boards
 * are stored under a key derived from their name, and a board holds both the paged entries and the
 * user's own row. Requests write their answers through the slice's actions, and components read
 * them back with the selectors. The current category is taken from the store whenever a key or an
 * address is made, so callers never pass it.
 */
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
import { NOT_LOADED, pagedList, type SliceList } from '@/core/slices/pagedList';
import type { GameLeaderboardEntry } from '@/data/records';
import type { AppAction, RootState, Thunk } from '@/network/types';
import { checkGameMaintenance, type MatchKind, resetGameMaintenance } from '../Home/slice';

export type Period = 'week' | 'month';

/** A leaderboard of the category, or of one circuit. Circuits only have a weekly one. */
export interface BoardName {
  period: Period;
  /**
   * Without a circuit, the name means the board of the store's current category.
   */
  circuitId?: number;
}

export interface LeaderboardState extends ScreenSlice {
  boards: Boards<GameLeaderboardEntry>;
  /** When the weekly and monthly leaderboards are reset, by category. */
  resetTimes: Record<number, ResetTimes>;
}

/**
 * Either period can be missing, so readers must expect undefined.
 */
type ResetTimes = Partial<Record<Period, string>>;

declare module '@/core/state' {
  interface ScreenStates {
    'game/PVELeaderboard': LeaderboardState;
    'game/PVPLeaderboard': LeaderboardState;
  }
}

const start: LeaderboardState = { ...initialState, boards: {}, resetTimes: {} };

/**
 * In category 1, the weekly board has the key "1 week". Circuit 3 has "circuit 3", without a
 * period or category, so asking for its month would reach the same board.
 */
const keyOf = ({ period, circuitId }: BoardName, { app }: RootState) =>
  circuitId === undefined ? `${app.category} ${period}` : `circuit ${circuitId}`;

interface Options {
  key: 'PVELeaderboard' | 'PVPLeaderboard';
  kind: MatchKind;
}

export function createLeaderboards({ key, kind }: Options) {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/game/${key}`,
    initialState: start,
    showsError: true,
    reducers: {
      SET_LEADERBOARD: (
        state: LeaderboardState,
        { payload }: PayloadAction<BoardPart<GameLeaderboardEntry>>,
      ) => ({ ...state, boards: changeBoard(state.boards, payload) }),
      // Merges by category, not by period: { 1: { week } } keeps category 2 but drops a month
      // stored earlier for category 1.
      SET_LEADERBOARD_RESET_TIMES: (
        state: LeaderboardState,
        { payload }: PayloadAction<LeaderboardState['resetTimes']>,
      ) => ({ ...state, resetTimes: { ...state.resetTimes, ...payload } }),
    },
  });
  const { SET_LEADERBOARD, SET_LEADERBOARD_RESET_TIMES } = slice.actions;

  // The slice's state must be mounted in screens.game under this same key.
  const readState = ({ screens }: RootState): LeaderboardState => screens.game[key];
  // Boards that haven't been stored share the NO_BOARD constant, so the selector's result stays
  // the same object between calls.
  const readBoard = (name: BoardName) => (state: RootState) =>
    readState(state).boards[keyOf(name, state)] ?? NO_BOARD;

  // For PVE in category 1, the monthly board is at ultimate-team/leaderboards/1/pve with
  // type=month. A circuit's address has no type.
  const requestOf = ({ period, circuitId }: BoardName, { app }: RootState) =>
    circuitId === undefined
      ? { url: `ultimate-team/leaderboards/${app.category}/${kind}`, query: { type: period } }
      : { url: `ultimate-team/leaderboards/pve-circuit/${circuitId}`, query: {} };

  const createList = (name: BoardName) =>
    pagedList<GameLeaderboardEntry, GameLeaderboardEntry[]>({
      slice,
      // The key is worked out anew on each read and write, so one list object serves whichever
      // category is current.
      read: (state) => readBoard(name)(state).entries,
      set: (list) => (dispatch, getState) => {
        // If a page fails to load, the next attempt reloads the whole leaderboard.
        const entries: typeof list = list.failed
          ? { ...NOT_LOADED, failed: 'list', reason: list.reason }
          : list;
        dispatch(SET_LEADERBOARD({ board: keyOf(name, getState()), entries }));
      },
      request: (page, state) => {
        const { url, query } = requestOf(name, state);
        return { url, query: { ...query, page } };
      },
      // The service answers with a bare array, which is wrapped in the shape that pagedList takes.
      itemsOf: (items) => ({ items }),
    });
  // Keeps one list object per name, so repeated calls of listOf get the same one.
  const lists = new Map<string, SliceList<GameLeaderboardEntry>>();

  const fetchOwnRow =
    (name: BoardName): Thunk =>
    (dispatch, getState) => {
      const userId = getState().auth.user?.id;
      // The key is fixed before the request starts. A late answer is therefore stored in the board
      // it was requested for, even if the category has changed since.
      const board = keyOf(name, getState());
      const { url, query } = requestOf(name, getState());
      // Only boards of a category open or close the game for maintenance. A circuit's answer
      // leaves that state alone.
      const isOfCategory = name.circuitId === undefined;
      dispatch(
        slice.request<GameLeaderboardEntry[]>({
          url: `${url}/user/${userId}`,
          query,
          onSuccess: (around) => (dispatch) => {
            if (isOfCategory) dispatch(resetGameMaintenance(kind));
            dispatch(SET_LEADERBOARD({ board, own: ownRowOf(around, userId) }));
          },
          onError: (error) => (dispatch) => {
            if (isOfCategory) dispatch(checkGameMaintenance(error, kind));
            // Undefined marks the row as not loaded, unlike null for an unranked user. It brings
            // back the dashes and lets useOwnRow retry after a recovery.
            dispatch(SET_LEADERBOARD({ board, own: undefined }));
            dispatch(slice.setError(error.response || error.message));
          },
        }),
      );
    };

  return {
    slice,
    readBoard,
    readResetTime: (period: Period) => (state: RootState) =>
      readState(state).resetTimes[state.app.category]?.[period],
    listOf: (name: BoardName): SliceList<GameLeaderboardEntry> => {
      // The category isn't part of the id, because the list looks it up itself. The category's
      // weekly board has the id "week undefined".
      const id = `${name.period} ${name.circuitId}`;
      const list = lists.get(id) ?? createList(name);
      lists.set(id, list);
      return list;
    },
    fetchOwnRow,
    fetchUserLeaderboard: (period: Period): AppAction => fetchOwnRow({ period }),
    fetchLeaderboardResetTimes: (): Thunk => (dispatch, getState) => {
      // Read once, so the address and the stored times belong to the same category even if the
      // user switches while the request runs.
      const { category } = getState().app;
      dispatch(
        slice.request<ResetTimes>({
          url: `ultimate-team/leaderboards/${category}/${kind}/reset-times`,
          onSuccess: (times) => SET_LEADERBOARD_RESET_TIMES({ [category]: times }),
        }),
      );
    },
  };
}

export type Leaderboards = ReturnType<typeof createLeaderboards>;
