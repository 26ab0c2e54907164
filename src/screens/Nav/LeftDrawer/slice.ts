/*
 * Holds the drawer's state: the active tab, the avatar upload flag, the user's record from
 * settings changes, and the referrals. Settings changes and the referrals go out through the
 * slice's own `request`, whose `onSuccess` action stores the answer, while `updateUserAvatar` sets
 * `uploading` through `setUploading`.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { OwnUser, ReferralsSummary } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface LeftDrawerState extends ScreenSlice {
  activeTab?: string;
  /** The user's record as returned by `patchUserInfo` or `toggleMentions`; empty until then. */
  userInfo: Partial<OwnUser>;
  /** Whether a new avatar is being uploaded. */
  uploading: boolean;
  referralsData: ReferralsSummary;
  referralLoading: boolean;
}

/**
 * Adds the slice to the type of the screens' state. The slash in the key becomes a level: the
 * state is read as `screens.nav.LeftDrawer`.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'nav/LeftDrawer': LeftDrawerState;
  }
}

const start: LeftDrawerState = {
  ...initialState,
  userInfo: {},
  uploading: false,
  referralsData: { referrals: [], total: 0, recruiterCoins: 0, recruiteeCoins: 0 },
  referralLoading: false,
};

export const leftDrawerSlice = createScreenSlice({
  name: 'nuvra/screens/nav/leftdrawer',
  initialState: start,
  loadingEnds: 'atOnce',
  reducers: {
    // Also resets `uploading` and the active tab, not just the referrals.
    CLEAR_ITEMS: () => start,
    // Replaces the record as a whole, so the answer must contain the full user, not just the
    // changed field.
    SET_USER_INFO: (state, { payload }: PayloadAction<OwnUser>) => ({ ...state, userInfo: payload }),
    CHANGE_ACTIVE_TAB: (state, { payload }: PayloadAction<string>) => ({ ...state, activeTab: payload }),
    SET_UPLOADING: (state, { payload }: PayloadAction<boolean>) => ({ ...state, uploading: payload }),
    // Starting a load removes the previous error. Ending one keeps it, so a failure stays in the
    // state after `onLoadEnd`.
    REFERRALS_LOADING: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      referralLoading: payload,
      error: payload ? undefined : state.error,
    }),
    REFERRALS_USER: (state, { payload }: PayloadAction<ReferralsSummary>) => ({
      ...state,
      referralsData: payload,
    }),
  },
});

const { actions, request } = leftDrawerSlice;

export const clearItems = actions.CLEAR_ITEMS;
export const changeActiveTab = actions.CHANGE_ACTIVE_TAB;
export const setUploading = actions.SET_UPLOADING;

/** `change`: the fields to change, or just the new value of `packPublic`. */
const changeUserInfo = (change: Partial<OwnUser> | boolean): AppAction =>
  request<OwnUser>({
    method: 'PATCH',
    url: 'user/info',
    body: JSON.stringify(change),
    onSuccess: actions.SET_USER_INFO,
  });

export const patchUserInfo = ({ packPublic }: { packPublic: boolean }) => changeUserInfo(packPublic);

export const toggleMentions = ({ toggle }: { toggle: boolean }) =>
  changeUserInfo({ chatPushNotification: toggle });

export const getReferralsUser = (): AppAction =>
  request<ReferralsSummary>({
    url: 'user/referrals',
    onLoadStart: () => actions.REFERRALS_LOADING(true),
    onLoadEnd: () => actions.REFERRALS_LOADING(false),
    onSuccess: actions.REFERRALS_USER,
  });
