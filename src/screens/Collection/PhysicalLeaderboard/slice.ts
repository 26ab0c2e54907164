import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { NOTHING_READ, type PagedItems, pagedList } from '@/core/slices/pagedList';
import { formatSeasonsParam } from '@/data/format/seasons';
import type { LeaderboardListEntry } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { RootState, Thunk } from '@/network/types';

interface Board {
  leaderboardItems: PagedItems<LeaderboardListEntry>;
  /** The signed-in user's own entry; null for somebody who holds nothing, absent until it is known. */
  userLeaderboard?: LeaderboardListEntry | null;
}

export interface PhysicalLeaderboardState extends ScreenSlice {
  validationMessage?: string;
  /** Every season of a category has a board of its own. */
  boards: Record<string, Board>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/PhysicalLeaderboard': PhysicalLeaderboardState;
  }
}

const NO_BOARD: Board = { leaderboardItems: NOTHING_READ };
const start: PhysicalLeaderboardState = { ...initialState, boards: {} };

type BoardPart = PayloadAction<Partial<Board> & { board: string }>;

const setPart = (state: PhysicalLeaderboardState, { payload: { board, ...part } }: BoardPart) => ({
  ...state,
  boards: { ...state.boards, [board]: { ...(state.boards[board] ?? NO_BOARD), ...part } },
});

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

export const readBoard = (state: RootState): Board =>
  state.screens.collection.PhysicalLeaderboard.boards[currentBoard(state)] ?? NO_BOARD;

const queryOf = ({ app }: RootState) => ({
  season: formatSeasonsParam(app.season),
  physical: true,
});

export const physicalLeaderboard = pagedList<LeaderboardListEntry, LeaderboardListEntry[]>({
  slice: physicalLeaderboardSlice,
  read: (state) => readBoard(state).leaderboardItems,
  set: (leaderboardItems) => (dispatch, getState) =>
    dispatch(SET_LEADERBOARD_ITEMS({ board: currentBoard(getState()), leaderboardItems })),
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
      onSuccess: (around) => {
        const userLeaderboard = recordsOf(around).find(({ user }) => user.id === userId) ?? null;
        return SET_USER_LEADERBORAD({ board, userLeaderboard });
      },
    }),
  );
};
