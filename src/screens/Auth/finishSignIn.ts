import { startApp } from '@/core/roots';
import { saveLoginJWT, stopPushMessages } from '@/core/session/operations';
import { LOGOUT } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import type { LoginResponse } from '@/data/records';
import type { Thunk } from '@/network/types';
import { secondsToUtcDate } from '@/platform/dates';

/**
 * Id of a new user who hasn't finished signing up. The service calls an account new only once, but a user who has left
 * the sign-up form must see it again at the next sign-in.
 */
let unfinishedUserId: number | undefined;

/**
 * Opens the app through the splash screen, which restores the new session. Users with an unconfirmed email address must
 * confirm it first.
 */
export function enterApp({ user }: Pick<LoginResponse, 'user'>): void {
  if (user.id === unfinishedUserId) unfinishedUserId = undefined;
  startApp(user, { splashScreen: true });
}

let signInCount = 0;

/**
 * Returns the `onSuccess` for a sign-in request. It saves the session and then calls `next`. Call this function when
 * you send the request: if the user signs in another way first, the response no longer signs them in.
 */
export function finishSignIn(next: (response: LoginResponse) => void = enterApp) {
  const countBefore = signInCount;
  return (response: LoginResponse): Thunk =>
    (dispatch, getState) => {
      if (response.isNew) unfinishedUserId = response.user.id;
      if (signInCount !== countBefore) return;
      signInCount += 1;
      const { user } = getState().auth;
      // A user who went back from the email confirmation is still signed in. Clear their data before another user signs
      // in.
      if (user && String(user.id) !== String(response.user.id)) dispatch(LOGOUT());
      // Screens may have cached responses while signed out, such as a refusal because there was no session.
      queryClient.clear();
      // If the last user signed out without a connection, this phone may still get their push notifications.
      stopPushMessages();
      dispatch(saveLoginJWT({ ...response, tokenExpires: secondsToUtcDate(response.expires) ?? '' }));
      next({ ...response, isNew: response.user.id === unfinishedUserId });
    };
}
