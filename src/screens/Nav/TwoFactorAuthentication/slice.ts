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
  /** The setup that awaits its first code. */
  twoFAqr?: TwoFactorSetup;
  /** What was asked for last, until it has come: a setup, or the second factor switched on or off. */
  asked?: 'setup' | 'on' | 'off';
  /** A gateway gave up waiting for the answer: the service may still switch it. */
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
    SET_ASKED: (state, { payload }: PayloadAction<TwoFactorState['asked']>) => ({
      ...state,
      asked: payload,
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
      // The screen may have closed meanwhile.
      onSuccess: (setup) => (read(getState).asked === 'setup' ? actions.SET_QR_DATA(setup) : undefined),
    }),
  );
};

/** Tells what has become of the second factor, wherever the user is by then: unknown, it would lock them out. */
const tell =
  (isOn: boolean): Thunk =>
  (dispatch) => {
    // The token knows of it too.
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
 * Tells whoever has closed the setup what became of the code that they had sent: throwing the authenticator's entry
 * away while it counts would lock them out.
 */
const tellWhoLeft =
  (toast: Parameters<typeof addNotification>[0]): Thunk =>
  (dispatch, getState) => {
    const { asked, twoFAqr } = read(getState);
    if (asked !== 'on' || twoFAqr) return;
    // The next opening would show what was said about that code.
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

/** The account's record alone says whether it has been switched, so that a lost answer makes no difference. */
const takeUser =
  (user: OwnUser): Thunk =>
  (dispatch, getState) => {
    dispatch(setAuthUser({ user }));
    if (read(getState).asked === (user.twoFactorEnabled ? 'on' : 'off')) {
      dispatch(actions.SET_ASKED(undefined));
      dispatch(tell(user.twoFactorEnabled));
    } else dispatch(tellWhoLeft(read(getState).isLate ? mayBeOn() : CANCELLED));
  };

const findOut = () =>
  request({
    url: 'user/info',
    onSuccess: takeUser,
    onError: () => tellWhoLeft(mayBeOn()),
    onNoResponse: () => tellWhoLeft(mayBeOn()),
  });

const switchTo =
  (asked: 'on' | 'off', payload: ApiRequestPayload): Thunk =>
  (dispatch, getState) => {
    dispatch(actions.SET_ASKED(asked));
    dispatch(
      request({
        method: 'POST',
        ...payload,
        onSuccess: () => {
          const { user } = getState().auth;
          return user && takeUser({ ...user, twoFactorEnabled: asked === 'on' });
        },
        onNoResponse: (reason) => (then) => {
          if (reason instanceof IntermediaryResponse) then(actions.SET_LATE());
          then(setError(noResponseText()));
        },
        refresh: findOut,
      }),
    );
  };

/** Confirms the setup with its first code. */
export const verifyTwoFactor = (confirmation: { code: string; email: string; password: string }): AppAction =>
  switchTo('on', {
    url: 'auth/2fa/login',
    body: JSON.stringify({ ...confirmation, device: platformName }),
  });

export const request2faDisable = (code: string): AppAction =>
  switchTo('off', { url: 'auth/2fa/disable', headers: { 'x-user-2fa-code': code } });

/** The screen closes, by whatever way: the secret of a setup that was begun doesn't outlive it. */
export const leaveTwoFactor = (): Thunk => (dispatch, getState) => {
  const { twoFAqr, asked, loading } = read(getState);
  dispatch(clearError());
  if (asked === 'setup') dispatch(actions.SET_ASKED(undefined));
  if (!twoFAqr) return;
  dispatch(actions.SET_QR_DATA(undefined));
  if (asked !== 'on') dispatch(addNotification(CANCELLED));
  // While a code is being checked, that follows by itself.
  else if (loading === 0) dispatch(findOut());
};
