import type { PayloadAction } from '@reduxjs/toolkit';
import { addNotification } from '@/core/notices/slice';
import { fetchFreshJWT, setAuthUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { OwnUser, TwoFactorSetup } from '@/data/records';
import { whenUncovered } from '@/navigation/navigator';
import { apiRequest } from '@/network/apiRequest';
import type { ApiRequestPayload, AppAction, RootState, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { show2FASuccess } from '@/routes/nav';

export interface TwoFactorState extends ScreenSlice {
  /** The setup that awaits its first code. */
  twoFAqr?: TwoFactorSetup;
  /** What was asked for last, until it has come: a setup, or the second factor switched on or off. */
  asked?: 'setup' | 'on' | 'off';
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
    SET_ASKED: (state, { payload }: PayloadAction<TwoFactorState['asked']>) => ({ ...state, asked: payload }),
  },
});

const { actions, request, clearError } = twoFactorSlice;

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
      whenUncovered(show2FASuccess);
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

/** The account's record alone says whether it has been switched, so that a lost answer makes no difference. */
const takeUser =
  (user: OwnUser): Thunk =>
  (dispatch, getState) => {
    dispatch(setAuthUser({ user }));
    if (read(getState).asked !== (user.twoFactorEnabled ? 'on' : 'off')) return;
    dispatch(actions.SET_ASKED(undefined));
    dispatch(tell(user.twoFactorEnabled));
  };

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
        refresh: () => apiRequest({ url: 'user/info', onSuccess: takeUser }),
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
  // What is being confirmed can't be cancelled any more.
  if (asked === 'on' && loading > 0) return;
  dispatch(addNotification({ title: 'Cancelled', subtitle: 'Two Factor Authentication Cancelled.' }));
};
