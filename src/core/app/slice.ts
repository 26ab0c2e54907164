import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { LOGOUT } from '@/core/session/slice';
import { updateLoading } from '@/core/slices/helpers';
import type { Achievement, AppSettings, UserCircuitRank } from '@/data/records';
import { API_REQUEST_FAILED } from '@/network/apiMiddleware';
import type { SocketStatus } from '@/platform/serviceSocket';
import { DEFAULT_SETTINGS } from './defaultSettings';

/** The service sends some seasons as strings and others as numbers. */
export type SeasonValue = string | number;

export interface AppSlice {
  socketsStatus: SocketStatus;
  season: SeasonValue | undefined;
  category: number;
  achievementQueue: Achievement[];
  achievementsPaused: boolean;
  /** During a match, its new rank and completed quests wait, so that they don't give the result away. */
  isInMatch: boolean;
  /** The rank that the running match has brought. Shown after the match. */
  newRank: UserCircuitRank | undefined;
  settings: AppSettings;
  /** Number of running requests for the settings. */
  loading: number;
  /** Whether a GET request by `apiRequest` has failed since the last `CLEAR_FAILED_REQUESTS`. */
  hasFailedRequests: boolean;
}

const initialState: AppSlice = {
  socketsStatus: 'disconnected',
  season: 2021,
  category: 1,
  achievementQueue: [],
  achievementsPaused: false,
  isInMatch: false,
  newRank: undefined,
  settings: DEFAULT_SETTINGS,
  loading: 0,
  hasFailedRequests: false,
};

const appSlice = createSlice({
  name: 'nuvramobile/app',
  initialState,
  reducers: {
    SET_SEASON: (state, { payload }: PayloadAction<SeasonValue | undefined>) => ({
      ...state,
      season: payload,
    }),
    SET_CATEGORY: (state, { payload }: PayloadAction<number>) => ({ ...state, category: payload }),
    SET_SETTINGS: (state, { payload }: PayloadAction<AppSettings>) => ({ ...state, settings: payload }),
    CHANGE_LOADING: (state, action: PayloadAction<number>) => updateLoading(state, action),
    ADD_ACHIEVEMENT: (state, { payload }: PayloadAction<Achievement>) => ({
      ...state,
      achievementQueue: [...state.achievementQueue, payload],
    }),
    REMOVE_ACHIEVEMENT: (state, { payload }: PayloadAction<Achievement>) => ({
      ...state,
      achievementQueue: state.achievementQueue.filter(({ id }) => String(id) !== String(payload.id)),
    }),
    PAUSE_ACHIEVEMENTS: (state) => ({ ...state, achievementsPaused: true }),
    RESUME_ACHIEVEMENTS: (state) => ({ ...state, achievementsPaused: false }),
    BEGIN_MATCH: (state) => ({ ...state, isInMatch: true, achievementsPaused: true }),
    SET_NEW_RANK: (state, { payload }: PayloadAction<UserCircuitRank>) => ({ ...state, newRank: payload }),
    END_MATCH: (state) => ({ ...state, isInMatch: false, newRank: undefined }),
    CLEAR_FAILED_REQUESTS: (state) => ({ ...state, hasFailedRequests: false }),
  },
  extraReducers: (builder) => {
    const socketsStatus = (status: SocketStatus) => (state: AppSlice) => ({
      ...state,
      socketsStatus: status,
    });
    builder
      .addCase(
        API_REQUEST_FAILED,
        (state, { payload }: PayloadAction<{ request: { method?: string } }, typeof API_REQUEST_FAILED>) => {
          const { method = 'GET' } = payload.request;
          return method === 'GET' ? { ...state, hasFailedRequests: true } : state;
        },
      )
      .addCase('socket/connected', socketsStatus('connected'))
      .addCase('socket/reconnecting', socketsStatus('reconnecting'))
      // `jwtMiddleware` may hold this action back until the token is renewed. By then, the app may be reconnecting:
      // keep that status.
      .addCase('socket/disconnected', (state) =>
        state.socketsStatus === 'reconnecting' ? state : socketsStatus('disconnected')(state),
      )
      // Reset the rest, or the next user could see this user's new rank and completed quests.
      .addCase(LOGOUT, ({ category, season, settings }) => ({
        ...initialState,
        category,
        season,
        settings,
      }));
  },
});

export const {
  SET_SEASON,
  SET_CATEGORY,
  SET_SETTINGS,
  CHANGE_LOADING,
  ADD_ACHIEVEMENT,
  REMOVE_ACHIEVEMENT,
  PAUSE_ACHIEVEMENTS,
  RESUME_ACHIEVEMENTS,
  BEGIN_MATCH,
  SET_NEW_RANK,
  END_MATCH,
  CLEAR_FAILED_REQUESTS,
} = appSlice.actions;
export const appReducer = appSlice.reducer;
