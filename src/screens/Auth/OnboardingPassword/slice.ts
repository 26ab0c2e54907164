import { analyticsTrackEvent } from '@/core/analytics/actions';
import { clearRecaptchaKey } from '@/core/session/slice';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { AppAction } from '@/network/types';
import { requestLogin } from '../Login/slice';

declare module '@/core/state' {
  interface ScreenStates {
    'auth/OnboardingPassword': ScreenSlice;
  }
}

export const passwordSlice = createScreenSlice({
  name: 'nuvramobile/screens/auth/OnboardingPassword',
  initialState,
  showsError: true,
  loadingFalls: 'atOnce',
  reducers: {},
});
export const { setError } = passwordSlice;

interface Signup {
  categoryId: number;
  /** To the newsletter. */
  consent: boolean;
  email: string;
  password: string;
  referral: string;
  username: string;
  /** The captcha's answer. */
  recaptchaKey: string | undefined;
  /** Signed in with the new account. */
  handleSuccess: () => void;
}

/** Makes an account and signs in with it. */
export const requestSignup = ({
  categoryId,
  consent,
  email,
  password,
  referral,
  username,
  recaptchaKey,
  handleSuccess,
}: Signup): AppAction =>
  passwordSlice.request<{ user: { id: number } }>({
    method: 'POST',
    url: 'auth/register',
    query: { categoryId },
    body: JSON.stringify({
      email,
      username,
      password,
      referral,
      subscribeNewsletter: consent,
      hcaptchaResponse: recaptchaKey,
    }),
    onSuccess:
      ({ user }) =>
      (dispatch) => {
        dispatch(analyticsTrackEvent('Registration', user.id));
        dispatch(requestLogin({ email, password, handleSuccess }));
        dispatch(clearRecaptchaKey());
      },
  });

/** Gives an account that a provider's sign-in has made a password of its own. */
export const updateOAuthPassword = ({
  newPassword,
  onSuccess,
}: {
  newPassword: string;
  onSuccess?: () => void;
}): AppAction =>
  passwordSlice.request({
    method: 'PATCH',
    url: 'user/password',
    body: JSON.stringify({ newPassword }),
    onSuccess: () => {
      onSuccess?.();
      return undefined;
    },
  });
