import type { PayloadAction } from '@reduxjs/toolkit';
import { fetchFreshJWT, setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { OwnUser, TwoFactorSetup } from '@/data/records';
import { onceOverlaysClose } from '@/navigation/navigator';
import { IntermediaryResponse } from '@/network/ApiError';
import type { ApiRequestPayload, AppAction, RootState, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { show2FASuccess } from '@/routes/nav';
import { t } from '@/translations/t';

export interface TwoFactorState extends ScreenSlice {
  /** The setup that the user still has to confirm with a code. */
  twoFAqr?: TwoFactorSetup;
  /** What the last request was for. 'on' and 'off' are reset once they take effect, 'setup' when the screen closes. */
  lastRequest?: 'setup' | 'on' | 'off';
  /** The response came from a gateway, not from the service, which may still process the request. */
  isLate?: boolean;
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
    SET_ASKED: (state, { payload }: PayloadAction<TwoFactorState['lastRequest']>) => ({
      ...state,
      lastRequest: payload,
      isLate: false,
    }),
    SET_LATE: (state) => ({ ...state, isLate: true }),
  },
});

const { actions, request, setError, clearError } = twoFactorSlice;

const read = (getState: () => RootState) => getState().screens.nav.TwoFactorAuthentication;

export const requestCode2FA = (): Thunk => (dispatch, getState) => {
  dispatch(actions.SET_ASKED('setup'));
  dispatch(
    request<TwoFactorSetup>({
      method: 'POST',
      url: 'auth/2fa/enable',
      // If the user has closed the screen during the request, don't keep the secret in the Redux store.
      onSuccess: (setup) => (read(getState).lastRequest === 'setup' ? actions.SET_QR_DATA(setup) : undefined),
    }),
  );
};

/**
 * Tells the user even after they have left the screen: if they didn't know that two-factor authentication is on, they
 * could lock themselves out.
 */
const reportChange =
  (isOn: boolean): Thunk =>
  (dispatch) => {
    // The session token may say whether two-factor authentication is on, so replace it.
    dispatch(fetchFreshJWT());
    if (isOn) {
      dispatch(actions.SET_QR_DATA(undefined));
      onceOverlaysClose(show2FASuccess);
    } else {
      dispatch(
        addNotification({
          type: 'success',
          title: '2FA Authentication Disabled',
          subtitle: 'You have successfully disabled two-factor authenticaton for your account.',
        }),
      );
    }
  };

/**
 * If the user has closed the setup after sending a code, tells them whether two-factor authentication may be on. If so,
 * they still need their authenticator's entry.
 */
const reportIfClosed =
  (toast: Parameters<typeof addNotification>[0]): Thunk =>
  (dispatch, getState) => {
    const { lastRequest, twoFAqr } = read(getState);
    if (lastRequest !== 'on' || twoFAqr) return;
    // Without this, the screen would still show the error when the user opens it again.
    dispatch(clearError());
    dispatch(addNotification(toast));
  };

const CANCELLED = { title: 'Cancelled', subtitle: 'Two Factor Authentication Cancelled.' };

const mayBeOn = () => ({
  type: 'error' as const,
  sticky: true,
  title: t('label_connectionLost', 'Connection lost.'),
  subtitle: t(
    'notification_twoFactorMayBeOn',
    'Two-Factor Authentication may be on. Keep Nuvra in your authenticator app.',
  ),
});

/** Finds out from the user's record whether the last request has succeeded, so this works after a lost response too. */
const applyUser =
  (user: OwnUser): Thunk =>
  (dispatch, getState) => {
    dispatch(setAuthUser({ user }));
    if (read(getState).lastRequest === (user.twoFactorEnabled ? 'on' : 'off')) {
      dispatch(actions.SET_ASKED(undefined));
      dispatch(reportChange(user.twoFactorEnabled));
    } else dispatch(reportIfClosed(read(getState).isLate ? mayBeOn() : CANCELLED));
  };

const reconcile = () =>
  request({
    url: 'user/info',
    onSuccess: applyUser,
    onError: () => reportIfClosed(mayBeOn()),
    onNoResponse: () => reportIfClosed(mayBeOn()),
  });

const switchTo =
  (target: 'on' | 'off', payload: ApiRequestPayload): Thunk =>
  (dispatch, getState) => {
    dispatch(actions.SET_ASKED(target));
    dispatch(
      request({
        method: 'POST',
        ...payload,
        onSuccess: () => {
          const { user } = getState().auth;
          return user && applyUser({ ...user, twoFactorEnabled: target === 'on' });
        },
        onNoResponse: (reason) => (dispatch) => {
          if (reason instanceof IntermediaryResponse) dispatch(actions.SET_LATE());
          dispatch(setError(noResponseText()));
        },
        refresh: reconcile,
      }),
    );
  };

export const verifyTwoFactor = (confirmation: { code: string; email: string; password: string }): AppAction =>
  switchTo('on', {
    url: 'auth/2fa/login',
    body: JSON.stringify({ ...confirmation, device: platformName }),
  });

export const request2faDisable = (code: string): AppAction =>
  switchTo('off', { url: 'auth/2fa/disable', headers: { 'x-user-2fa-code': code } });

/** Called whenever the screen closes: the secret of an unfinished setup must not stay in the Redux store. */
export const leaveTwoFactor = (): Thunk => (dispatch, getState) => {
  const { twoFAqr, lastRequest, loading } = read(getState);
  dispatch(clearError());
  if (lastRequest === 'setup') dispatch(actions.SET_ASKED(undefined));
  if (!twoFAqr) return;
  dispatch(actions.SET_QR_DATA(undefined));
  if (lastRequest !== 'on') dispatch(addNotification(CANCELLED));
  // If a code is still being checked, that request calls `reconcile` when it ends.
  else if (loading === 0) dispatch(reconcile());
};
