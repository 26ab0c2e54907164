import { startApp } from '@/core/roots';
import { saveLoginJWT } from '@/core/session/operations';
import { LOGOUT } from '@/core/session/slice';
import { queryClient } from '@/data/queryClient';
import type { LoginResponse } from '@/data/records';
import type { Thunk } from '@/network/types';
import { secondsToUtcDate } from '@/platform/dates';

/** Through the splash screen, which takes the new session up; an unverified user confirms the e-mail first. */
export function enterApp({ user }: Pick<LoginResponse, 'user'>): void {
  startApp(user, { splashScreen: true });
}

/**
 * What every sign-in does with its answer: keeps the session, then goes on with `next`, which a new account
 * replaces by the rest of its registration.
 */
export const finishSignIn =
  (answer: LoginResponse, next: (answer: LoginResponse) => void = enterApp): Thunk =>
  (dispatch, getState) => {
    const { user } = getState().auth;
    // Whoever went back from the e-mail's confirmation is still signed in, and nothing of theirs may stay.
    if (user && String(user.id) !== String(answer.user.id)) dispatch(LOGOUT());
    // Also while signed out, screens may have read something, if only that there is no session.
    queryClient.clear();
    dispatch(saveLoginJWT({ ...answer, tokenExpires: secondsToUtcDate(answer.expires) ?? '' }));
    next(answer);
  };
