import type { PayloadAction } from '@reduxjs/toolkit';
import { addNotification } from '@/core/notices/slice';
import { refreshUser, setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { TwoFactorSetup } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';

export interface TwoFactorState extends ScreenSlice {
  /** The setup that awaits its first code. */
  twoFAqr?: TwoFactorSetup;
}

declare module '@/core/state' {
  interface ScreenStates {
    'nav/TwoFactorAuthentication': TwoFactorState;
  }
}

const start: TwoFactorState = initialState;

export const twoFactorSlice = createScreenSlice({
  name: 'nuvramobile/screens/nav/TwoFactorAuthentication',
  initialState: start,
  showsError: true,
  reducers: {
    SET_QR_DATA: (state, { payload }: PayloadAction<TwoFactorSetup | undefined>) => ({
      ...state,
      twoFAqr: payload,
    }),
  },
});

const { actions, request, clearError } = twoFactorSlice;

export const forgetSetup = () => actions.SET_QR_DATA(undefined);

/** The service has said so; what the screen shows follows from the user's record. */
const setTwoFactor =
  (twoFactorEnabled: boolean): Thunk =>
  (dispatch, getState) => {
    const { user } = getState().auth;
    if (user) dispatch(setAuthUser({ user: { ...user, twoFactorEnabled } }));
  };

export const requestCode2FA = (): AppAction =>
  request<TwoFactorSetup>({ method: 'POST', url: 'auth/2fa/enable', onSuccess: actions.SET_QR_DATA });

/** Confirms the setup with its first code. */
export const verifyTwoFactor = (confirmation: { code: string; email: string; password: string }): AppAction =>
  request({
    method: 'POST',
    url: 'auth/2fa/login',
    body: JSON.stringify({ ...confirmation, device: platformName }),
    onSuccess: () => setTwoFactor(true),
    refresh: refreshUser,
  });

export const request2faDisable = (code: string): AppAction =>
  request({
    method: 'POST',
    url: 'auth/2fa/disable',
    headers: { 'x-user-2fa-code': code },
    onSuccess: () => setTwoFactor(false),
    refresh: refreshUser,
  });

/** The screen closes, by whatever way: the secret of a setup that was begun doesn't outlive it. */
export const leaveTwoFactor = (): Thunk => (dispatch, getState) => {
  dispatch(clearError());
  if (!getState().screens.nav.TwoFactorAuthentication.twoFAqr) return;
  dispatch(forgetSetup());
  dispatch(addNotification({ title: 'Cancelled', subtitle: 'Two Factor Authentication Cancelled.' }));
};
