import { createAction, type PayloadAction, type UnknownAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, keyById, type ScreenSlice } from '@/core/slices/helpers';
import type { LeaderboardListEntry } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';

/** The rows around the signed-in user on one leaderboard, by rank. Empty if the user isn't ranked. */
export type RowsAroundUser = Record<string, LeaderboardListEntry>;

/** Leaderboards are missing until they have loaded. */
export interface OwnStatsState extends ScreenSlice {
  validationMessage?: string;
  categoryLeaderboardAroundUser?: RowsAroundUser;
  /** The leaderboard of the user's country. */
  regionalLeaderboardAroundUser?: RowsAroundUser;
  /** The rows around the user in each season, keyed by the season as in the app's settings, such as '2022'. */
  categoryLeaderboards: Record<string, RowsAroundUser>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'profile/Home': OwnStatsState;
  }
}

const start: OwnStatsState = { ...initialState, categoryLeaderboards: {} };

const byRank = (rows: LeaderboardListEntry[]) => keyById(rows, ({ rank }) => rank);

/**
 * Has the same name as the slices of the Home tab and the leaderboard on purpose: that way, all three share their
 * loading counter and the overall leaderboard's rows around the user.
 */
const ownStatsSlice = createScreenSlice({
  name: 'nuvramobile/screens/home/home',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  ofCategory: ['categoryLeaderboardAroundUser', 'regionalLeaderboardAroundUser', 'categoryLeaderboards'],
  reducers: {
    SET_CATEGORY_LEADERBOARD_AROUND_USER: (state, { payload }: PayloadAction<LeaderboardListEntry[]>) => ({
      ...state,
      categoryLeaderboardAroundUser: byRank(payload),
    }),
    SET_REGIONAL_LEADERBOARD_AROUND_USER: (state, { payload }: PayloadAction<LeaderboardListEntry[]>) => ({
      ...state,
      regionalLeaderboardAroundUser: byRank(payload),
    }),
  },
});

const { SET_CATEGORY_LEADERBOARD_AROUND_USER, SET_REGIONAL_LEADERBOARD_AROUND_USER } = ownStatsSlice.actions;

/** "screen" instead of "screens" isn't a typo: the slice ignores this action, and `ownStatsReducer` handles it. */
const SET_SPECIFIC_CATEGORY_LEADERBOARD = createAction<{ season: string; data: LeaderboardListEntry[] }>(
  'nuvramobile/screen/home/home/SET_SPECIFIC_CATEGORY_LEADERBOARD',
);

export function ownStatsReducer(state = start, action: UnknownAction): OwnStatsState {
  if (!SET_SPECIFIC_CATEGORY_LEADERBOARD.match(action)) return ownStatsSlice.reducer(state, action);
  const { season, data } = action.payload;
  return { ...state, categoryLeaderboards: { ...state.categoryLeaderboards, [season]: byRank(data) } };
}

const fetchAroundUser =
  (
    query: { season?: string; country?: string },
    onSuccess: (rows: LeaderboardListEntry[]) => AppAction,
  ): Thunk =>
  (dispatch, getState) => {
    const { app, auth } = getState();
    const url = `leaderboards/categories/${app.category}/users/${auth.user?.id}`;
    dispatch(ownStatsSlice.request({ url, query, ofCategory: true, onSuccess }));
  };

export const fetchCategoryLeaderboardAroundUser = () =>
  fetchAroundUser({}, SET_CATEGORY_LEADERBOARD_AROUND_USER);

export const fetchRegionalLeaderboardAroundUser = (): Thunk => (dispatch, getState) => {
  const country = getState().auth.user?.country;
  if (country) dispatch(fetchAroundUser({ country }, SET_REGIONAL_LEADERBOARD_AROUND_USER));
};

export const fetchCategorySeasonLeaderboards = (): Thunk => (dispatch, getState) => {
  for (const season of getState().app.settings.seasons?.map(String) ?? []) {
    dispatch(fetchAroundUser({ season }, (data) => SET_SPECIFIC_CATEGORY_LEADERBOARD({ season, data })));
  }
};

export const fetchProfileData = (): Thunk => (dispatch) => {
  dispatch(fetchCategoryLeaderboardAroundUser());
  dispatch(fetchRegionalLeaderboardAroundUser());
  dispatch(fetchCategorySeasonLeaderboards());
};
