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
import type { LeaderboardListEntry } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { RootState, Thunk } from '@/network/types';

export interface LeaderboardState extends ScreenSlice {
  validationMessage?: string;
  categoryLeaderboardAroundUser?: LeaderboardListEntry[];
  boards: Boards<LeaderboardListEntry>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'leaderboard/Home': LeaderboardState;
  }
}

const start: LeaderboardState = { ...initialState, boards: {} };

const setPart = (state: LeaderboardState, { payload }: PayloadAction<BoardPart<LeaderboardListEntry>>) => ({
  ...state,
  boards: changeBoard(state.boards, payload),
});

/**
 * Has the same name as the slices of the Home tab and the user's stats on purpose: that way, all three share their
 * loading counter and the overall leaderboard's rows near the user's rank.
 */
export const leaderboardSlice = createScreenSlice({
  name: 'nuvramobile/screens/home/home',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  loadingEnds: 'atOnce',
  reducers: {
    ADD_LEADERBOARD_PAGE: setPart,
    SET_LEADERBOARD_AROUND_USER: setPart,
    SET_CATEGORY_LEADERBOARD_AROUND_USER: (state, { payload }: PayloadAction<LeaderboardListEntry[]>) => ({
      ...state,
      categoryLeaderboardAroundUser: payload,
    }),
  },
});

const { ADD_LEADERBOARD_PAGE, SET_LEADERBOARD_AROUND_USER, SET_CATEGORY_LEADERBOARD_AROUND_USER } =
  leaderboardSlice.actions;

export type BoardChoice = { collection: number } | { category: number; season?: string; country?: string };

/** Call this once per screen, not on every render: `useSliceList` loads each new `list`. */
export function createBoard(choice: BoardChoice) {
  const isCollection = 'collection' in choice;
  const url = isCollection
    ? `leaderboards/collections/${choice.collection}`
    : `leaderboards/categories/${choice.category}`;
  const { season, country } = isCollection ? {} : choice;
  const isOverall = !isCollection && !season && !country;
  const board = [url, season, country].join(' ');
  const read = ({ screens }: RootState) => screens.leaderboard.Home.boards[board] ?? NO_BOARD;

  const list = pagedList<LeaderboardListEntry, LeaderboardListEntry[]>({
    slice: leaderboardSlice,
    read: (state) => read(state).entries,
    set: (entries) => ADD_LEADERBOARD_PAGE({ board, entries }),
    request: (page) => ({ url, query: { season, country, page } }),
    itemsOf: (items) => ({ items: recordsOf(items).sort((one, other) => one.rank - other.rank) }),
  });

  const fetchAroundUser = (): Thunk => (dispatch, getState) =>
    dispatch(
      leaderboardSlice.request<LeaderboardListEntry[]>({
        url: `${url}/users/${getState().auth.user?.id}`,
        query: { season, country },
        // The user's stats show the overall leaderboard of the current category too. So drop the response if the
        // category has changed.
        ofCategory: isOverall,
        onSuccess: (around) => () => {
          dispatch(SET_LEADERBOARD_AROUND_USER({ board, own: ownRowOf(around, getState().auth.user?.id) }));
          if (isOverall) dispatch(SET_CATEGORY_LEADERBOARD_AROUND_USER(recordsOf(around)));
        },
      }),
    );

  return { list, readOwn: (state: RootState) => read(state).own, fetchAroundUser };
}
