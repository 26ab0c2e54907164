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
import { refusalToast } from '../kit/refusalNotice';

/** What a provider's page sends back: worth one sign-in. */
export interface Grant {
  code: string;
  state: string | undefined;
}

interface LoginRequest extends Grant {
  /** Username of whoever brought a new user. */
  referral?: string;
  /** Where the new session leads: into the app unless told otherwise. */
  onSuccess?: Parameters<typeof finishSignIn>[0];
  /** Refused, or without an answer. */
  onFailure: () => void;
}

interface LinkRequest extends Grant {
  onSuccess: () => void;
  onFailure: () => void;
}

interface ProviderTexts {
  linked: () => string;
  linkedMore: () => string;
  linkFailed: () => string;
  loginFailed: () => string;
}

export interface OAuthViewState extends ScreenSlice {
  validationMessage: ApiError | string | null;
}

const start: OAuthViewState = { ...initialState, validationMessage: null };

/** The requests of one provider's sign-in, with the slice that counts them. */
export function createProvider(
  /** As the service calls it. */
  name: 'twitch' | 'zuq',
  /** The screen that shows its page. */
  screenKey: 'TwitchWebView' | 'ZuqWebView',
  texts: ProviderTexts,
) {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/auth/${screenKey}`,
    initialState: start,
    errorField: 'validationMessage',
    reducers: {},
  });

  /** Nobody sees the slice's error: the page has closed by then. */
  const failure = (title: () => string, onFailure: () => void) => ({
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
      ...failure(texts.loginFailed, onFailure),
    });

  const link = ({ code, state, onSuccess, onFailure }: LinkRequest): AppAction =>
    slice.request({
      method: 'POST',
      url: `user/${name}`,
      body: JSON.stringify({ code, state }),
      onSuccess: () => (dispatch) => {
        dispatch(addNotification({ type: 'success', title: texts.linked(), subtitle: texts.linkedMore() }));
        onSuccess();
      },
      ...failure(texts.linkFailed, onFailure),
      refresh: refreshUser,
    });

  return { slice, login, link, loginFailed: texts.loginFailed };
}
