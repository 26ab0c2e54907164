import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { LeaderboardListEntry, User } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface LeaderboardState extends ScreenSlice {
  validationMessage?: string;
  /** As they were answered last. */
  categoryLeaderboardAroundUser?: LeaderboardListEntry[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'leaderboard/Home': LeaderboardState;
  }
}

const start: LeaderboardState = { ...initialState };

/** Shares its prefix with the Home tab and the own-stats page: see the Home tab's slice. */
export const leaderboardSlice = createScreenSlice({
  name: 'nuvramobile/screens/home/home',
  initialState: start,
  errorField: 'validationMessage',
  loadingFalls: 'atOnce',
  reducers: {
    SET_CATEGORY_LEADERBOARD_AROUND_USER: (state, { payload }: PayloadAction<LeaderboardListEntry[]>) => ({
      ...state,
      categoryLeaderboardAroundUser: payload,
    }),
  },
});

interface AroundUser {
  category?: number;
  user: Pick<User, 'id'>;
  season?: string;
  country?: string;
}

export const fetchCategoryLeaderboardAroundUser = ({
  category = 1,
  user,
  season,
  country,
}: AroundUser): AppAction =>
  leaderboardSlice.request<LeaderboardListEntry[]>({
    url: `leaderboards/categories/${category}/users/${user.id}`,
    query: { season, country },
    onSuccess: leaderboardSlice.actions.SET_CATEGORY_LEADERBOARD_AROUND_USER,
  });
