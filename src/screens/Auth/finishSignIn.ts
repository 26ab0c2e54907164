import { startApp } from '@/core/roots';
import { saveLoginJWT, stopPushMessages } from '@/core/session/operations';
import { LOGOUT } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import type { LoginResponse } from '@/data/records';
import type { Thunk } from '@/network/types';
import { secondsToUtcDate } from '@/platform/dates';

/**
 * Whose registration isn't finished. The service calls an account new only once, but whoever went back from the form,
 * or left before it came, must find it again at the next sign-in.
 */
let newcomer: number | undefined;

/** Through the splash screen, which takes the new session up; an unverified user confirms the email first. */
export function enterApp({ user }: Pick<LoginResponse, 'user'>): void {
  if (user.id === newcomer) newcomer = undefined;
  startApp(user, { splashScreen: true });
}

let signIns = 0;

/**
 * What every sign-in does with its answer: keeps the session, then goes on with `next`, which a new account
 * replaces by the rest of its registration. To be called when the request is made: whoever gives up waiting
 * and signs in another way isn't taken back by the late answer.
 */
export function finishSignIn(next: (answer: LoginResponse) => void = enterApp) {
  const earlier = signIns;
  return (answer: LoginResponse): Thunk =>
    (dispatch, getState) => {
      if (answer.isNew) newcomer = answer.user.id;
      if (signIns !== earlier) return;
      signIns += 1;
      const { user } = getState().auth;
      // Whoever went back from the email's confirmation is still signed in, and nothing of theirs may stay.
      if (user && String(user.id) !== String(answer.user.id)) dispatch(LOGOUT());
      // Also while signed out, screens may have read something, if only that there is no session.
      queryClient.clear();
      // Whoever signed out without a connection may still get messages here.
      stopPushMessages();
      dispatch(saveLoginJWT({ ...answer, tokenExpires: secondsToUtcDate(answer.expires) ?? '' }));
      next({ ...answer, isNew: answer.user.id === newcomer });
    };
}
