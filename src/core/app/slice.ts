import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { LOGOUT } from '@/core/session/slice';
import { updateLoading } from '@/core/slices/helpers';
import type { Achievement, AppSettings, UserCircuitRank } from '@/data/records';
import { API_REQUEST_FAILED } from '@/network/apiMiddleware';
import type { SocketStatus } from '@/platform/serviceSocket';
import { DEFAULT_SETTINGS } from './defaultSettings';

/** Documents list seasons as texts or numbers, and "2021" isn't 2021: a season must be one of its document's. */
export type SeasonValue = string | number;

/** The current view of the service: its category, season and settings, and the quests waiting to be shown. */
export interface AppSlice {
  socketsStatus: SocketStatus;
  season: SeasonValue | undefined;
  category: number;
  achievementQueue: Achievement[];
  achievementsPaused: boolean;
  /** What a match brings is celebrated after it. */
  isInMatch: boolean;
  /** The rank that it has brought. */
  newRank: UserCircuitRank | undefined;
  settings: AppSettings;
  /** Settings requests under way. */
  loading: number;
  /** Something has failed to come since everything was last asked for. */
  hasMissed: boolean;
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
  hasMissed: false,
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
    /** Everything is about to be asked for. */
    ASK_ANEW: (state) => ({ ...state, hasMissed: false }),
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
          return method === 'GET' ? { ...state, hasMissed: true } : state;
        },
      )
      .addCase('socket/connected', socketsStatus('connected'))
      .addCase('socket/reconnecting', socketsStatus('reconnecting'))
      // It may have waited for a new token. By then the next connection is on its way.
      .addCase('socket/disconnected', (state) =>
        state.socketsStatus === 'reconnecting' ? state : socketsStatus('disconnected')(state),
      )
      // What belonged to the session goes with it.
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
  ASK_ANEW,
} = appSlice.actions;
export const appReducer = appSlice.reducer;
