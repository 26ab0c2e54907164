/*
 * Keeps the state of Home and its prize wheel, together with the requests that fill it. The
 * wheel's details, its history and the user's spins come from separate requests, whose success
 * handlers store the answers through the slice's actions. A spin runs through the reducers:
 * `BEGIN_SPIN` removes the old prize, `SET_SPIN_PRIZE` stores the new one and uses up a spin, and
 * `CANCEL_SPINNER` notes that the user has left in the meantime.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, keyById, type ScreenSlice } from '@/core/slices/helpers';
import type {
  LeaderboardListEntry,
  SpinHistory,
  SpinnerDetails,
  SpinnerUserState,
  SpinPrize,
  SpinRecord,
} from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import type { SpinsLeft } from '../freeSpin';
import { scheduleFreeSpinReminder } from './freeSpinReminder';

export interface HomeState extends ScreenSlice {
  /**
   * The slice is told through `errorField` to use this field for its errors.
   */
  validationMessage?: string;
  /** The leaderboard rows around the user, keyed by rank. */
  categoryLeaderboardAroundUser: Record<string, LeaderboardListEntry>;
  /**
   * Check `id` to learn whether the details have loaded: after `CLEAR_SPINNER`, the object still
   * holds the `costType`.
   */
  spinDetails: Partial<SpinnerDetails>;
  /**
   * `spins` is undefined until a history has arrived, which is not the same as an empty list.
   */
  spinHistory: Partial<SpinHistory>;
  spinPrize: Partial<SpinPrize>;
  spinner: SpinsLeft;
  /** False while the wheel is under maintenance. */
  spinnerAvailable: boolean;
  /** The user has left the wheel since the last spin began, so the prize must not open anymore. */
  cancelled: boolean;
  isBuyingSpin: boolean;
}

declare module '@/core/state' {
  interface ScreenStates {
    'home/Home': HomeState;
  }
}

/**
 * A later `created` gives a negative result and so comes first.
 */
const newestFirst = (one: SpinRecord, other: SpinRecord) =>
  Date.parse(other.created) - Date.parse(one.created);

const start: HomeState = {
  ...initialState,
  categoryLeaderboardAroundUser: {},
  spinDetails: {},
  spinHistory: {},
  spinPrize: {},
  spinner: { totalLeft: 0 },
  spinnerAvailable: true,
  cancelled: false,
  isBuyingSpin: false,
};

/**
 * Has the same name as the slices of the leaderboard and the user's stats on purpose: that way, all three share their
 * loading counter and the leaderboard rows around the user.
 */
export const homeSlice = createScreenSlice({
  name: 'nuvramobile/screens/home/home',
  initialState: start,
  errorField: 'validationMessage',
  ofCategory: ['spinDetails', 'spinHistory', 'spinPrize', 'spinner', 'spinnerAvailable'],
  reducers: {
    // Replaces the whole record, so that rows of an earlier answer don't linger. Rows with equal
    // ranks would share one key, and just one of them would remain.
    SET_CATEGORY_LEADERBOARD_AROUND_USER: (state, { payload }: PayloadAction<LeaderboardListEntry[]>) => ({
      ...state,
      categoryLeaderboardAroundUser: keyById(payload, ({ rank }) => rank),
    }),
    // A null answer becomes an empty object, so that reading `spinDetails.id` doesn't throw.
    SET_SPINNER_DETAILS: (state, { payload }: PayloadAction<SpinnerDetails>) => ({
      ...state,
      spinDetails: payload ?? {},
    }),
    SET_SPINNER_HISTORY: (state, { payload }: PayloadAction<SpinHistory>) => ({
      ...state,
      spinHistory: { spins: recordsOf(payload.spins).sort(newestFirst) },
    }),
    // The payload says that maintenance is on, and the state holds the opposite: true makes the
    // wheel unavailable.
    SET_SPINNER_MAINTANENCE: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      spinnerAvailable: !payload,
    }),
    // Merges the answer into the state, so fields that it lacks keep their values, such as a
    // `totalLeft` that was counted here.
    SET_SPINNER_USER_DETAILS: (state, { payload }: PayloadAction<SpinnerUserState>) => ({
      ...state,
      spinner: { ...state.spinner, ...payload },
    }),
    /** Also counts the spin as used, because the service may not report how many are left. */
    SET_SPIN_PRIZE: (state, { payload }: PayloadAction<SpinPrize>) => ({
      ...state,
      spinPrize: payload,
      spinner: { ...state.spinner, totalLeft: Math.max(0, (state.spinner.totalLeft ?? 0) - 1) },
    }),
    // Sets just the flag and leaves the number of spins and the time of the next one alone.
    // `CLEAR_SPINNER` lowers it again.
    REFUSE_FREE_SPIN: (state) => ({ ...state, spinner: { ...state.spinner, isRefused: true } }),
    /** Keeps the currency, which decides between the gold and the silver wheel. */
    CLEAR_SPINNER: (state) => ({
      ...state,
      spinner: { ...state.spinner, isRefused: false },
      spinDetails: { costType: state.spinDetails.costType },
      spinHistory: {},
      spinPrize: {},
    }),
    // Dispatch this before the new prize arrives: it would wipe a prize that is already stored. It
    // also lifts an earlier cancellation, which would otherwise keep the new prize from opening.
    BEGIN_SPIN: (state) => ({ ...state, spinPrize: {}, cancelled: false }),
    CANCEL_SPINNER: (state) => ({ ...state, cancelled: true }),
    SET_BUYING: (state, { payload }: PayloadAction<boolean>) => ({ ...state, isBuyingSpin: payload }),
    // Adds to the count kept here, so 2 left and 5 more make 7; a missing count is taken as 0.
    ADD_SPINS: (state, { payload }: PayloadAction<number>) => ({
      ...state,
      spinner: { ...state.spinner, totalLeft: (state.spinner.totalLeft ?? 0) + payload },
    }),
  },
});

const actions = homeSlice.actions;

export const clearSpinner = actions.CLEAR_SPINNER;
export const cancelSpinner = actions.CANCEL_SPINNER;
export const setSpinnerMaintainance = actions.SET_SPINNER_MAINTANENCE;

export const getSpinnerDetails = (): AppAction =>
  homeSlice.request<SpinnerDetails>({
    url: 'spinner',
    ofCategory: true,
    // Details that arrive also prove that the wheel works again, which ends a maintenance noted
    // earlier.
    onSuccess: (details) => (dispatch) => {
      dispatch(actions.SET_SPINNER_DETAILS(details));
      dispatch(setSpinnerMaintainance(false));
    },
    // A failure that gets here closes the wheel until a later request for the details succeeds.
    onError: (error) => (dispatch) => {
      dispatch(homeSlice.setError(error.response));
      dispatch(setSpinnerMaintainance(true));
    },
  });

export const getSpinnerTimeForUser = (): AppAction =>
  homeSlice.request<SpinnerUserState>({
    url: 'spinner/user',
    ofCategory: true,
    // The reminder and the state are set from the same answer, so both go by the same `nextSpin`.
    // This also happens when the app returns to the foreground, through `useHomeRefresh`.
    onSuccess: (state) => {
      scheduleFreeSpinReminder(state.nextSpin);
      return actions.SET_SPINNER_USER_DETAILS(state);
    },
  });

export const getSpinnerHistory = (): AppAction =>
  homeSlice.request<SpinHistory>({
    url: 'spinner/history',
    ofCategory: true,
    onSuccess: actions.SET_SPINNER_HISTORY,
  });

/**
 * Doesn't wait between the requests. Their answers may come in any order, since each fills its own
 * part of the state.
 */
export const reloadSpinner = (): Thunk => (dispatch) => {
  dispatch(getSpinnerDetails());
  dispatch(getSpinnerHistory());
  dispatch(getSpinnerTimeForUser());
};
