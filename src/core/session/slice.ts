import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { addErrorMessage, updateLoading } from '@/core/slices/helpers';
import type { Funds, OwnUser } from '@/data/records';
import type { RefreshedToken } from '@/network/ApiClient';

export interface Session {
  jwt: string;
  refreshToken: string;
  /** UTC date string. Absent if the phone's clock is far ahead: then only the service knows if the token is valid. */
  tokenExpires?: string;
  user: OwnUser;
}

export interface AuthState extends Partial<Session> {
  deviceToken?: string;
  /** Until the first response, only the coins may be known, from a live event. */
  funds?: Partial<Funds>;
  loading: number;
  /** Whether startup has restored the stored session, or has found none. */
  resumed: boolean;
  /** The captcha's token, during a sign-up. */
  recaptchaKey?: string;
  recaptchaError?: unknown;
  error?: unknown;
  /** Whether startup is waiting for a connection to renew the session's token. */
  awaitsConnection: boolean;
  /** Number of sign-outs. If it has changed during a request, the response is dropped. */
  endedSessions: number;
}

interface LiveBalance {
  balance: number;
  silvercoins: number;
  craftingcoins: number;
}

const initialState: AuthState = {
  loading: 0,
  resumed: false,
  awaitsConnection: false,
  endedSessions: 0,
};

const sessionOf = ({ refreshToken, jwt, tokenExpires, user }: Partial<Session>) => ({
  refreshToken,
  jwt,
  tokenExpires,
  user,
});

// These actions can't be reducers of the slice, because their types don't start with its name.
const balanceChange = createAction<LiveBalance>('balance-change');
export const setRecaptchaKey = createAction<string>('nuvra/auth/SET_RECAPTCHA_KEY');
export const clearRecaptchaKey = createAction('nuvra/auth/CLEAR_RECAPTCHA_KEY');
export const setRecaptchaError = createAction<unknown>('nuvra/auth/SET_RECAPTCHA_ERROR');

const authSlice = createSlice({
  name: 'nuvramobile/auth',
  initialState,
  reducers: {
    LOGIN: (state, { payload }: PayloadAction<Session>) => ({ ...state, ...sessionOf(payload) }),
    SET_RESUMED: (state, { payload }: PayloadAction<Partial<Session>>) => ({
      ...state,
      ...sessionOf(payload),
      resumed: true,
      awaitsConnection: false,
    }),
    REFRESH_JWT: (state, { payload }: PayloadAction<RefreshedToken>) => ({
      ...state,
      jwt: payload.jwt,
      tokenExpires: payload.tokenExpires,
    }),
    LOGOUT: (state) => ({ ...initialState, endedSessions: state.endedSessions + 1 }),
    SET_USER: (state, { payload }: PayloadAction<{ user?: OwnUser }>) => ({ ...state, user: payload.user }),
    SET_USER_FUNDS: (state, { payload }: PayloadAction<Funds>) => ({ ...state, funds: payload }),
    SET_DEVICE_TOKEN: (state, { payload }: PayloadAction<string | undefined>) => ({
      ...state,
      deviceToken: payload,
    }),
    EXPIRE_TOKEN: {
      prepare: () => ({ payload: new Date().toUTCString() }),
      reducer: (state, { payload }: PayloadAction<string>) => ({ ...state, tokenExpires: payload }),
    },
    CHANGE_LOADING: (state, action: PayloadAction<number>) => updateLoading(state, action),
    SET_ERROR: (state, action: PayloadAction<unknown>) => addErrorMessage(state, action),
    CLEAR_ERROR: (state) => addErrorMessage(state, {}),
    AWAIT_CONNECTION: (state) => ({ ...state, awaitsConnection: true }),
  },
  extraReducers: (builder) => {
    builder
      .addCase(balanceChange, (state, { payload }) =>
        // If the event has no balances, keep the last known ones.
        typeof payload?.balance === 'number'
          ? {
              ...state,
              funds: {
                ...state.funds,
                deruduvi: payload.balance,
                silvercoins: payload.silvercoins,
                craftingcoins: payload.craftingcoins,
              },
            }
          : state,
      )
      .addCase(setRecaptchaKey, (state, { payload }) => ({ ...state, recaptchaKey: payload }))
      .addCase(clearRecaptchaKey, (state) => ({ ...state, recaptchaKey: undefined }))
      .addCase(setRecaptchaError, (state, { payload }) => ({ ...state, recaptchaError: payload }));
  },
});

export const {
  LOGIN: login,
  SET_RESUMED: resume,
  REFRESH_JWT,
  LOGOUT,
  SET_USER,
  SET_USER_FUNDS: setUserFunds,
  SET_DEVICE_TOKEN: setUserDeviceToken,
  EXPIRE_TOKEN: expireToken,
  CHANGE_LOADING,
  SET_ERROR: setError,
  CLEAR_ERROR: clearError,
  AWAIT_CONNECTION,
} = authSlice.actions;

export const incrementLoading = () => CHANGE_LOADING(1);
export const decrementLoading = () => CHANGE_LOADING(-1);
export const authReducer = authSlice.reducer;
