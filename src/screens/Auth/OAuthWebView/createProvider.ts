import { refreshUser } from '@/core/session/operations';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { LoginResponse } from '@/data/records';
import type { ApiError } from '@/network/ApiError';
import type { AppAction, Thunk } from '@/network/types';
import { platformName } from '@/platform/device';
import { logError } from '@/platform/log';
import { finishSignIn } from '../finishSignIn';
import { refusalToast } from '../kit/refusalToast';

/** The one-time code from a provider's page, and the `state` of that sign-in. */
export interface Grant {
  code: string;
  state: string | undefined;
}

interface LoginRequest extends Grant {
  /** Username of the user who referred the new one. */
  referral?: string;
  /** Called after signing in. By default, the app opens. */
  onSuccess?: Parameters<typeof finishSignIn>[0];
  /** Called if the service refuses the sign-in or doesn't respond. */
  onFailure: () => void;
}

interface LinkRequest extends Grant {
  onSuccess: () => void;
  onFailure: () => void;
}

interface ProviderTexts {
  linked: () => string;
  linkedSubtitle: () => string;
  linkFailed: () => string;
  loginFailed: () => string;
}

export interface OAuthViewState extends ScreenSlice {
  validationMessage: ApiError | string | null;
}

const start: OAuthViewState = { ...initialState, validationMessage: null };

/** Creates the requests for signing in with a provider or linking an account, and their slice. */
export function createProvider(
  /** The provider's name in the service's URLs. */
  name: 'twitch' | 'zuq',
  screenKey: 'TwitchWebView' | 'ZuqWebView',
  texts: ProviderTexts,
) {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/auth/${screenKey}`,
    initialState: start,
    errorField: 'validationMessage',
    reducers: {},
  });

  /** Shows errors as toasts, because `onFailure` closes the screen that the slice belongs to. */
  const failureHandlers = (title: () => string, onFailure: () => void) => ({
    onError:
      (error: ApiError): Thunk =>
      (dispatch) => {
        logError(error);
        dispatch(refusalToast(title(), error));
        dispatch(slice.setError(error.response));
        onFailure();
      },
    onNoResponse: () => {
      onFailure();
      return notifyNoConnection();
    },
  });

  const login = ({ code, referral, state, onSuccess, onFailure }: LoginRequest): AppAction =>
    slice.request<LoginResponse>({
      method: 'POST',
      url: `oauth/${name}`,
      body: JSON.stringify({ code, referral, state, device: platformName }),
      onSuccess: finishSignIn(onSuccess),
      ...failureHandlers(texts.loginFailed, onFailure),
    });

  const link = ({ code, state, onSuccess, onFailure }: LinkRequest): AppAction =>
    slice.request({
      method: 'POST',
      url: `user/${name}`,
      body: JSON.stringify({ code, state }),
      onSuccess: () => (dispatch) => {
        dispatch(
          addNotification({ type: 'success', title: texts.linked(), subtitle: texts.linkedSubtitle() }),
        );
        onSuccess();
      },
      ...failureHandlers(texts.linkFailed, onFailure),
      refresh: refreshUser,
    });

  return { slice, login, link, loginFailed: texts.loginFailed, linkFailed: texts.linkFailed };
}
