import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, keyById, type ScreenSlice } from '@/core/slices/helpers';
import type { LeaderboardListEntry, User } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface OwnStatsState extends ScreenSlice {
  validationMessage?: string;
  /** By rank. */
  categoryLeaderboardAroundUser: Record<string, LeaderboardListEntry>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'profile/Home': OwnStatsState;
  }
}

const start: OwnStatsState = { ...initialState, categoryLeaderboardAroundUser: {} };

/** Shares its prefix with the Home tab and the leaderboard: see the Home tab's slice. */
export const ownStatsSlice = createScreenSlice({
  name: 'nuvramobile/screens/home/home',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    SET_CATEGORY_LEADERBOARD_AROUND_USER: (state, { payload }: PayloadAction<LeaderboardListEntry[]>) => ({
      ...state,
      categoryLeaderboardAroundUser: keyById(payload, ({ rank }) => rank),
    }),
  },
});

export const fetchCategoryLeaderboardAroundUser = ({
  category,
  user,
}: {
  category: number;
  user: Pick<User, 'id'>;
}): AppAction =>
  ownStatsSlice.request<LeaderboardListEntry[]>({
    url: `leaderboards/categories/${category}/users/${user.id}`,
    onSuccess: ownStatsSlice.actions.SET_CATEGORY_LEADERBOARD_AROUND_USER,
  });
