/*
 * Holds the Welcome screen's loading flags and builds its requests: the settings, the URL of a
 * provider's sign-in page, and the login with Apple's credential. Each request is an action from
 * `welcomeSlice.request` whose callbacks return further actions, which is how the flags go up and
 * down and how a refused sign-in becomes a toast. Settings go to the app's own slice, a successful
 * Apple login goes through `finishSignIn`, and the page's URL goes straight to the caller without
 * being stored here.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { SET_SETTINGS } from '@/core/app/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, noopAction, type ScreenSlice } from '@/core/slices/helpers';
import type { AppSettings, LoginResponse } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import type { AppAction, Thunk } from '@/network/types';
import type { AppleCredential } from '@/platform/appleSignIn';
import { platformName } from '@/platform/device';
import { t } from '@/translations/t';
import { finishSignIn } from '../finishSignIn';
import { refusalToast } from '../kit/refusalToast';
import { PROVIDERS } from '../OAuthWebView/providers';

export interface WelcomeState extends ScreenSlice {
  /** Whether the URL of Twitch's sign-in page is loading. */
  twitchLoading: boolean;
  /** Whether the URL of Zuq's sign-in page is loading. */
  zuqLoading: boolean;
  /**
   * Besides dimming the button, this flag keeps `appleLogin` from sending a second request.
   */
  appleLoading: boolean;
  validationMessage: string | null;
}

declare module '@/core/state' {
  interface ScreenStates {
    'auth/Welcome': WelcomeState;
  }
}

const start: WelcomeState = {
  ...initialState,
  twitchLoading: false,
  zuqLoading: false,
  appleLoading: false,
  validationMessage: null,
};

export const welcomeSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/Welcome',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    SET_TWITCH_LOADING: (state, { payload }: PayloadAction<boolean>) => ({
      ...state,
      twitchLoading: payload,
    }),
    SET_ZUQ_LOADING: (state, { payload }: PayloadAction<boolean>) => ({ ...state, zuqLoading: payload }),
    SET_APPLE_LOADING: (state, { payload }: PayloadAction<boolean>) => ({ ...state, appleLoading: payload }),
  },
});

const {
  SET_TWITCH_LOADING: setTwitchLoading,
  SET_ZUQ_LOADING: setZuqLoading,
  SET_APPLE_LOADING: setAppleLoading,
} = welcomeSlice.actions;

/** Shows the refusal as a toast, because no screen shows this slice's error. */
const reportRefusal =
  (title: string, error: ApiError): AppAction =>
  (dispatch) => {
    dispatch(welcomeSlice.setError(error.response));
    dispatch(refusalToast(title, error));
  };

/** Loads the settings for the Welcome screen and the tutorial. Unlike `getSettings`, this doesn't send the category. */
export const fetchSettings = (done?: (settings: AppSettings) => void): AppAction =>
  welcomeSlice.request<AppSettings>({
    url: `settings/${platformName}`,
    // The store is updated before `done` runs, so `done` can already read the new settings there.
    // It runs even if the response held none.
    onSuccess: (settings) => (dispatch) => {
      if (settings) dispatch(SET_SETTINGS(settings));
      done?.(settings);
    },
  });

export type Provider = keyof typeof PROVIDERS;

/** URL of a provider's sign-in page, and the `state` of that sign-in. */
export interface OAuthPage {
  url: string;
  state: string;
}

/**
 * Fetches the URL and hands it to `open`, which does the navigating. The default title is worked
 * out on each call, after `provider` has its value, because parameter defaults are evaluated from
 * left to right.
 */
export function getOAuthUrl(
  open: (page: OAuthPage) => void,
  provider: Provider = 'twitch',
  failedTitle = PROVIDERS[provider].loginFailed(),
): AppAction {
  // Every provider other than `twitch` uses the Zuq flag.
  const setLoading = provider === 'twitch' ? setTwitchLoading : setZuqLoading;
  return welcomeSlice.request<OAuthPage>({
    url: 'oauth/url',
    query: { provider, isMobile: true },
    onLoadStart: () => setLoading(true),
    onLoadEnd: () => setLoading(false),
    // `open` is a plain callback, so `noopAction` fills the place of the action expected from
    // `onSuccess`.
    onSuccess: ({ url, state }) => {
      open({ url, state });
      return noopAction();
    },
    onError: (error) => reportRefusal(failedTitle, error),
  });
}

interface AppleLogin extends Omit<AppleCredential, 'authorizationCode'> {
  authCode: string | null;
  onSuccess: (response: LoginResponse) => void;
}

export const appleLogin =
  ({ onSuccess, authCode, givenName, familyName, realUserStatus }: AppleLogin): Thunk =>
  (dispatch, getState) => {
    // The category comes from the store at the moment of sending. Missing or empty names become
    // null, because `JSON.stringify` would leave out undefined ones.
    const { app, screens } = getState();
    // A repeated call while a login is under way sends nothing and runs no callback.
    if (screens.auth.Welcome.appleLoading) return;
    dispatch(
      welcomeSlice.request<LoginResponse>({
        method: 'POST',
        url: 'oauth/apple/native',
        body: JSON.stringify({
          categoryId: app.category,
          authCode,
          givenName: givenName || null,
          familyName: familyName || null,
          realUserStatus,
        }),
        onLoadStart: () => setAppleLoading(true),
        onLoadEnd: () => setAppleLoading(false),
        onSuccess: finishSignIn(onSuccess),
        onError: (error) =>
          reportRefusal(t('notification_failedToLoginApple', 'Failed to log in with Apple'), error),
      }),
    );
  };
