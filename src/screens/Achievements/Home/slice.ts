import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { queryClient } from '@/data/queryClient';
import { ACHIEVEMENTS_KEY } from '@/data/queryHooks';
import type { UserAchievements } from '@/data/records';
import type { Thunk } from '@/network/types';

export const ACHIEVEMENTS_TABS = { dailies: 0, weeklies: 1, achievements: 2, complete: 3 };

export interface AchievementsState extends ScreenSlice {
  validationMessage: string | null;
  /** Undefined until the quests have loaded. */
  achievements: UserAchievements | undefined;
  /** Index of the tab that the screen opens on. */
  activeTab: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'achievements/Home': AchievementsState;
  }
}

const start: AchievementsState = {
  ...initialState,
  validationMessage: null,
  achievements: undefined,
  activeTab: ACHIEVEMENTS_TABS.dailies,
};

export const achievementsSlice = createScreenSlice({
  name: 'nuvramobile/screens/achievements/Home',
  initialState: start,
  errorField: 'validationMessage',
  ofCategory: ['achievements'],
  reducers: {
    FETCH_ACHIEVEMENTS: (state, { payload }: PayloadAction<UserAchievements>) => ({
      ...state,
      achievements: payload,
      validationMessage: null,
    }),
    SET_ACTIVE_TAB: (state, { payload }: PayloadAction<number>) => ({ ...state, activeTab: payload }),
  },
});

const { FETCH_ACHIEVEMENTS, SET_ACTIVE_TAB } = achievementsSlice.actions;

export const setAchievements = FETCH_ACHIEVEMENTS;
export const setActiveTab = SET_ACTIVE_TAB;

export const fetchAchievements = (): Thunk => (dispatch, getState) => {
  const userId = getState().auth.user?.id;
  dispatch(
    achievementsSlice.request<UserAchievements>({
      url: `achievements/${userId}/user`,
      ofCategory: true,
      query: { userId },
      onSuccess: FETCH_ACHIEVEMENTS,
    }),
  );
};

export const reloadQuests = (): Thunk => (dispatch) => {
  queryClient.invalidateQueries({ queryKey: [ACHIEVEMENTS_KEY] });
  dispatch(fetchAchievements());
};
